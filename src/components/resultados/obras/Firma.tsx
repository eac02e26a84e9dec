import { useAmbiente } from '@/components/comun/ambiente'
import type { Obra } from './Obras'

/** De quién es una obra; en «pro», sin su animal. */
export function Firma({ obra: { autor, avatar } }: { obra: Obra }) {
  const { ambiente } = useAmbiente()
  return (
    <>
      {ambiente === 'fiesta' && avatar} {autor}
    </>
  )
}
