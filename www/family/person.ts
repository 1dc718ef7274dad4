export interface ConsortRecord {
  id: string
  name: string
  title: string
  favor: number
  portrait?: string
  bio?: string
  dead?: boolean
}
export interface PrinceRecord {
  id?: string
  name: string
  born?: number
  talent?: number
  virtue?: number
  lessons?: number
  dead?: boolean
}
