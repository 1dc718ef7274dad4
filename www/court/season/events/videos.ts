import { rewards } from '../../../core/videos/reward'

// Its answer says what it gives.
rewards({ watchAdTribute: { slot: '万国来朝 · 加倍笑纳', unwatched: '片花未观毕——回赐未定，可再观，或照例。' } })
