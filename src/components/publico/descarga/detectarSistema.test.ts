/*
 * Checks the order in which clues count: phones and tablets first, then the browser's hints, then
 * the user agent with the graphics card.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { detectarSistema } from './detectarSistema'

// Each case replaces globals, which must not reach the next one.
afterEach(() => vi.unstubAllGlobals())

const MAC = 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Safari/605.1.15'
const WINDOWS = 'Mozilla/5.0 (Windows NT 10.0; Win64; x64)'

const pistas = (platform: string, architecture = '') => ({
  userAgentData: { getHighEntropyValues: async () => ({ platform, architecture }) },
})
/**
 * A browser that has the hints but refuses them; the Windows user agent must then decide.
 */
const seNiega = { userAgentData: { getHighEntropyValues: () => Promise.reject(new Error('no')) } }

test.each<[string, object, string]>([
  ['Mozilla/5.0 (Linux; Android 14)', pistas('Windows'), 'otro'],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X)', {}, 'otro'],
  [MAC, { maxTouchPoints: 5 }, 'otro'],
  [MAC, pistas('macOS', 'arm'), 'macArm'],
  [MAC, pistas('macOS', 'x86'), 'macIntel'],
  [MAC, pistas('macOS'), 'mac'],
  [WINDOWS, pistas('Windows', 'arm'), 'windows'],
  [WINDOWS, seNiega, 'windows'],
  [MAC, { grafica: 'ANGLE (Apple, ANGLE Metal Renderer: Apple M2)' }, 'macArm'],
  [MAC, { grafica: 'AMD Radeon Pro 5300M' }, 'macIntel'],
  [MAC, { grafica: 'Apple GPU' }, 'mac'],
  [MAC, {}, 'mac'],
  ['Mozilla/5.0 (X11; CrOS x86_64)', pistas('Chrome OS'), 'otro'],
])('%s con %o es %s', async (userAgent, { grafica, ...mas }: { grafica?: string }, sistema) => {
  vi.stubGlobal('navigator', { userAgent, maxTouchPoints: 0, ...mas })
  // Without the extension, the name is read from `RENDERER`. With no `grafica` there is no context
  // either, and a Mac stays «mac».
  const gl = { RENDERER: 1, getExtension: () => null, getParameter: () => grafica }
  vi.stubGlobal('document', { createElement: () => ({ getContext: () => grafica && gl }) })
  expect(await detectarSistema()).toBe(sistema)
})
