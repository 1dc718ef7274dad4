// The letters stand in many files, which a browser fetches with the first page that needs them. Until they come it looks for others
// to measure the page with, and then measures it again: slow on an old phone, and the words jump. So the common ones come
// before they are needed.

/** The files of common letters name them one by one; the others hold a range that hardly anybody reads. */
const isCommon = ({ family, unicodeRange }: FontFace): boolean => family === 'Song' && unicodeRange.length > 200

/** One file after another: what the player asks for meanwhile does not wait for all of them. */
export async function letLettersCome(): Promise<void> {
  const faces: FontFace[] = []
  document.fonts?.forEach((face) => {
    if (isCommon(face)) faces.unshift(face) // the most used stand last
  })
  for (const face of faces) await face.load().catch(() => {})
}
