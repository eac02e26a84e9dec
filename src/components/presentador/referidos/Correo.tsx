/** Una dirección de correo; si no cabe, se parte primero por la arroba. */
export const Correo = ({ children }: { children: string }) => {
  const arroba = children.lastIndexOf('@')
  return (
    <>
      {children.slice(0, arroba)}
      <wbr />
      {children.slice(arroba)}
    </>
  )
}
