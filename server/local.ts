import { createServer, type Server } from 'node:http'
import { mzczAdReward, type Watch, type Watches } from './watches'

// The function on this machine: a request is posted as JSON, and the records are gone when it ends.

export function inMemory(): Watches {
  const watches = new Map<string, Watch>()
  return {
    find: async (field, value) => [...watches.values()].some((watch) => watch[field] === value),
    add: async (watch) => {
      if (watches.has(watch.trans_id)) throw new Error('this watch is stored')
      watches.set(watch.trans_id, watch)
    },
  }
}

export function serveFunction(port: number, secret?: string): Promise<Server> {
  const watches = inMemory()
  const server = createServer(async (request, response) => {
    try {
      let body = ''
      for await (const part of request.setEncoding('utf8')) body += part
      const answer = await mzczAdReward(parsed(body), watches, secret)
      response.writeHead(200, { 'Content-Type': 'application/json' }).end(JSON.stringify(answer))
    } catch {
      response.writeHead(500).end()
    }
  })
  return new Promise((ready, failed) => server.once('error', failed).listen(port, '127.0.0.1', () => ready(server)))
}
function parsed(body: string) {
  try {
    return JSON.parse(body) ?? {}
  } catch {
    return {}
  }
}
