import { useAmbiente } from '@/components/comun/ambiente'

/** De quién es una obra; en «pro», sin su animal. */
export function Firma({ autor, avatar }: { autor: string; avatar?: string }) {
  const { ambiente } = useAmbiente()
  return (
    <>
      {ambiente === 'fiesta' && avatar} {autor}
    </>
  )
}
