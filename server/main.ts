import { mzczAdReward, type Request, type Watches } from './watches'

// The function as the app platform calls it. Nothing else here knows the platform.

interface Collection {
  where(fields: Record<string, string>): { limit(most: number): { get(): Promise<{ data: unknown[] }> } }
  add(record: object): Promise<unknown>
}
declare const uniCloud: { database(): { collection(name: string): Collection } }

export async function main(request?: Request | null) {
  const stored = uniCloud.database().collection('mzcz-ad-watch')
  const watches: Watches = {
    find: async (field, value) => {
      const one = stored.where({ [field]: value }).limit(1)
      return (await one.get()).data.length > 0
    },
    add: (watch) => stored.add(watch),
  }
  return mzczAdReward(request ?? {}, watches, process.env.MZCZ_AD_SECRET)
}
