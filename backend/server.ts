import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { workingDay } from './seed/working-day';
import { type Acts, createActs } from './steering/acts';
import { type Control, createControl } from './steering/control';
import { controlPoint } from './steering/control-point';
import { createSwitches } from './steering/switches';
import { createTraining } from './training/training';
import { answer } from './wire/answer';
import type { Backend, Exchange, Reply, Service } from './wire/exchange';
import { serveRealtime } from './wire/realtime';
import { pictures, releaseFeeds } from './wire/services/downloads';
import { serverFunctions } from './wire/services/functions';
import { remoteProcedures } from './wire/services/remote-procedures';
import { signIn } from './wire/services/sign-in';
import { storage } from './wire/services/storage';
import { tableReads } from './wire/services/tables';
import { trainingService } from './wire/services/training-service';
import { website } from './wire/services/website';
import { createSessions } from './wire/sessions';
import { createWorld, type Seed, type World } from './world/world';

export interface RunningServer {
  /** For example http://127.0.0.1:8110. */
  url: string;
  /** The records themselves, for reading them and for changing them by hand. */
  world: World;
  /** Makes calls fail, wait or get lost, moves the clock, ends sessions. */
  control: Control;
  /** Lets the administration, a marketer or a colleague do something. */
  act: Acts;
  close(): Promise<void>;
}

export interface ServerOptions {
  world?: Seed;
  /** The folder of a built web application to serve on the same address. */
  root?: string;
  /** Any free one unless given. */
  port?: number;
}

const headers = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE, OPTIONS',
  'access-control-allow-headers':
    'authorization, apikey, content-type, x-client-info, x-supabase-api-version, accept-profile, ' +
    'content-profile, x-retry-count, x-upsert, cache-control, prefer, range',
  'access-control-expose-headers': 'content-range, retry-after, x-supabase-api-version',
  'access-control-max-age': '600',
};

async function receive(request: IncomingMessage): Promise<Exchange> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  const origin = `http://${request.headers.host}`;
  const { pathname, searchParams } = new URL(request.url ?? '/', origin);
  return {
    method: request.method ?? 'GET',
    path: pathname,
    query: searchParams,
    headers: request.headers,
    body: Buffer.concat(chunks),
    origin,
  };
}

function send(response: ServerResponse, reply: Reply | null) {
  if (!reply) response.destroy();
  else if (reply.bytes)
    response.writeHead(reply.status, { ...headers, 'content-type': reply.type }).end(reply.bytes);
  else if (reply.json === undefined) response.writeHead(reply.status, headers).end();
  else
    response
      .writeHead(reply.status, { ...headers, 'content-type': 'application/json' })
      .end(JSON.stringify(reply.json));
}

/** Starts a backend with a world of its own. Only this machine can reach it. */
export async function startServer(options: ServerOptions = {}): Promise<RunningServer> {
  const world = createWorld(options.world ?? workingDay);
  const backend: Backend = {
    world,
    sessions: createSessions(world),
    switches: createSwitches(),
    training: createTraining(world.clock),
  };
  const control = createControl(backend);
  const act = createActs(world);
  const services: Service[] = [
    controlPoint(control, act),
    signIn,
    remoteProcedures,
    tableReads,
    storage,
    serverFunctions,
    trainingService,
    releaseFeeds,
    pictures,
    ...(options.root === undefined ? [] : [website(options.root)]),
  ];

  const server = createServer((request, response) => {
    if (request.method === 'OPTIONS') return void response.writeHead(204, headers).end();
    receive(request)
      .then((exchange) => answer(backend, services, exchange))
      .then((reply) => send(response, reply))
      .catch(() => response.destroy()); // the caller went away
  });
  // Browsers silently repeat a request whose reused connection is cut, which would hide lost answers.
  server.maxRequestsPerSocket = 1;

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(options.port ?? 0, '127.0.0.1', resolve);
  });
  const realtime = serveRealtime(server, backend);
  const address = server.address();
  if (address === null || typeof address === 'string') throw new Error('The server has no port.');

  return {
    url: `http://127.0.0.1:${address.port}`,
    world,
    control,
    act,
    close() {
      realtime.close();
      server.closeAllConnections(); // else closing waits for the browser
      return new Promise((resolve) => server.close(() => resolve()));
    },
  };
}
