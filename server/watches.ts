import { verify } from './origin'

// Which rewarded videos were watched to their end, by the word of the ad platform. The game pays without waiting for it;
// whoever doubts a watch asks here by the `extra` that the game gave it.

export interface Watch {
  trans_id: string
  adpid: string
  user_id: string
  extra: string
  provider: string
  platform: string
  /** price of a thousand videos */
  cpm: number
  createdAt: number
}
export interface Watches {
  find(field: 'trans_id' | 'extra', value: string): Promise<boolean>
  /** fails when the same `trans_id` is there */
  add(watch: Watch): Promise<unknown>
}
/** Anybody may have written it: each field may be missing or be anything. */
export type Request = Record<string, unknown>

export async function mzczAdReward(request: Request, watches: Watches, secret?: string): Promise<{ ok: boolean } | { isValid: boolean }> {
  if (request.action !== 'check') return { isValid: await isOnRecord(request, watches, secret) }
  const extra = text(request.extra)
  return { ok: !!extra && (await watches.find('extra', extra)) }
}

/** The platform reports a watch until it is answered, at times twice at once. */
async function isOnRecord(request: Request, watches: Watches, secret?: string): Promise<boolean> {
  const trans_id = text(request.trans_id)
  if (!trans_id || !verify(trans_id, text(request.sign), secret)) return false
  if (await watches.find('trans_id', trans_id)) return true
  const price = Number(text(request.cpm))
  try {
    await watches.add({
      trans_id,
      adpid: text(request.adpid),
      user_id: text(request.user_id),
      extra: text(request.extra),
      provider: text(request.provider),
      platform: text(request.platform),
      cpm: Number.isFinite(price) ? price : 0,
      createdAt: Date.now(),
    })
    return true
  } catch (error) {
    const stored = await watches.find('trans_id', trans_id)
    if (!stored) console.error('this watch could not be stored', trans_id, error)
    return stored
  }
}

const text = (value: unknown): string => (['string', 'number', 'boolean'].includes(typeof value) ? String(value) : '')
