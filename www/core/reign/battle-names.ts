/** A battle may be named for the end that it should have, like 大坂受降 or 捕鱼儿海之捷: once it is over, it goes by its place. */
export const placeOf = (battle: string): string => battle.replace(/(受降|之捷|之抚|扬威|复国)$/, '')
