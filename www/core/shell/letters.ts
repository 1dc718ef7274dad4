// The letters stand in many files, which a browser fetches with the first page that needs them. Until they come it looks for others
// to measure the page with, and then measures it again: slow on an old phone, and the words jump. So the common ones come
// before they are needed.

/** The files of common letters name them one by one; the others hold a range. */
const isCommon = ({ unicodeRange }: FontFace): boolean => unicodeRange.length > 200

/** One file after another, the most used first: what the player asks for meanwhile does not wait for all of them. The rare ones are
 * the names of people, and hundreds of those are read at once. */
export async function letLettersCome(): Promise<void> {
  const common: FontFace[] = []
  const rare: FontFace[] = []
  document.fonts?.forEach((face) => {
    if (face.family === 'Song') (isCommon(face) ? common : rare).unshift(face) // the most used stand last
  })
  for (const face of [...common, ...rare]) await face.load().catch(() => {})
}
