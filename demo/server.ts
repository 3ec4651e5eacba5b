import { serve } from '@hono/node-server'
import { Hono } from 'hono'
import { WebSocketServer } from 'ws'
import { app } from './app'
import { webBuild } from './webBuild'

// A request that goes wrong in the background must not take everybody else's backend down.
process.on('unhandledRejection', (error) => console.error('unhandled:', error))
process.on('uncaughtException', (error: NodeJS.ErrnoException) => {
  console.error('uncaught:', error)
  if (error.code === 'EADDRINUSE') process.exit(1)
})

const web = process.env.WEB_BUILD

serve(
  {
    fetch: web ? new Hono().route('/', webBuild(web)).route('/', app).fetch : app.fetch,
    port: Number(process.env.PORT ?? 4100),
    websocket: { server: new WebSocketServer({ noServer: true }) },
  },
  ({ port }) => console.log(`Demo backend: http://localhost:${port}/demo`),
)
