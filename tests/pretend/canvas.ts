import { vi } from 'vitest'

/** The simulated page has no canvas. This one shows nothing and remembers what the pen wrote, by its height. */
export function pretendCanvas(): [y: number, words: string][] {
  const written: [y: number, words: string][] = []
  const pen = new Proxy({} as Record<string, unknown>, {
    get: (set, name: string) => {
      if (name === 'fillText') return (words: string, _x: number, y: number) => written.push([y, words])
      if (name === 'createLinearGradient') return () => ({ addColorStop: () => undefined })
      return name in set ? set[name] : () => undefined
    },
  })
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(pen as never)
  vi.spyOn(HTMLCanvasElement.prototype, 'toDataURL').mockReturnValue('data:image/png;base64,AA==')
  return written
}
