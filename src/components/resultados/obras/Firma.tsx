import { useAmbiente } from '@/components/comun/ambiente'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'

/** De quién es una obra; en «pro», sin su animal. */
export function Firma({ autor, avatar }: { autor: string; avatar?: string }) {
  const { ambiente } = useAmbiente()
  return <EnUnaLinea texto={ambiente === 'fiesta' && avatar ? `${avatar} ${autor}` : autor} />
}
