import { readFile } from 'node:fs/promises'
import { join } from 'node:path'

/** Se lee al construir: el programa ya no necesita el archivo. */
export const dynamic = 'force-static'

export async function GET() {
  const tarjeta = await readFile(join(process.cwd(), 'src', 'app', 'opengraph-image', 'tarjeta.png'))
  return new Response(new Uint8Array(tarjeta), {
    headers: { 'Content-Type': 'image/png', 'Cache-Control': 'public, max-age=0, must-revalidate' },
  })
}
