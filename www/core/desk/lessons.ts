/** One notice for each of the first three quarters of a reign; a notice is read in five seconds, so they stay this long. */
export const LESSONS = {
  q1: '【开局第一课·钱】点国库便进户部，税分五档：轻的养民，重的养库。加派当季见钱，也当季见乱子。每季两件正事：先点❶听奏，再点❷批折，办完点【季末结算】。',
  q2: '【开局第二课·兵】【军务▾·兵马】里看补给、士气，低于六十，战力打折；欠饷久了，营里会哗变。兵饷季季从国库里扣，库还没空，先把下一季的饷算好。',
  q3: '【开局第三课·乱】陕西、山西的动乱要压在七十以下：点那一省，先赈灾，再平叛，次序别倒。见贼扎了老营，趁它还小，连根拔掉；等它坐大，过了河，邻省也要跟着起火。',
} as const
