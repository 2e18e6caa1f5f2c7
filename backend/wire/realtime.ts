/*
 * Holds a map from open sockets to their channels, shared by two paths. Incoming frames fill it: a
 * join stores listeners and a token, a later frame replaces the token, and a leave or a closed
 * socket takes entries out. Journal changes read it: a change in a published table is matched by
 * table name, then by the captain behind the channel's token, before it goes out. A client has to
 * join a topic before it receives changes or can renew a token.
 */
import type { Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import { isRecord } from '@/domain/received-values';
import type { Change } from '../world/journal';
import type { Backend } from './exchange';
import { captainOf } from './services/remote-procedures';

/** The tables whose changes are announced. */
const published = ['orders', 'captain_payments', 'price_requests', 'notifications'];

interface Listener {
  id: number;
  event: string;
  schema: string;
  table: string;
}

interface Channel {
  topic: string;
  listeners: Listener[];
  /** Whose changes are sent; the client renews it after every refresh. */
  token: string;
}

type Frame = [join: string | null, ref: string | null, topic: string, event: string, payload: unknown];

/**
 * Checks the shape by length alone; the payload stays unknown and is tested on its own before its
 * fields are read.
 */
const isFrame = (value: unknown): value is Frame => Array.isArray(value) && value.length === 5;

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/** The listeners wanted, in the order given: the client refuses any other. */
function listenersOf(payload: Record<string, unknown>): Listener[] {
  const config = isRecord(payload.config) ? payload.config : {};
  const wanted = Array.isArray(config.postgres_changes) ? config.postgres_changes.filter(isRecord) : [];
  // Ids count from 1 over the entries that are records, so two wanted listeners get 1 and 2. The
  // spread comes first: other fields go back to the client unchanged, while `id` and the texts set
  // here win.
  return wanted.map((one, index) => ({
    ...one,
    id: index + 1,
    event: textOf(one.event),
    schema: textOf(one.schema),
    table: textOf(one.table),
  }));
}

function converse(socket: WebSocket, channels: Map<string, Channel>) {
  socket.on('message', (data) => {
    const frame: unknown = JSON.parse(String(data));
    if (!isFrame(frame)) return;
    const [join, ref, topic, event, given] = frame;
    const payload = isRecord(given) ? given : {};
    // Echoes the join and ref of the frame being answered, which lets the client pair the reply
    // with its request.
    const reply = (response: object) =>
      socket.send(JSON.stringify([join, ref, topic, 'phx_reply', { status: 'ok', response }]));

    const channel = channels.get(topic);
    if (event === 'phx_join') {
      const listeners = listenersOf(payload);
      // Joining a topic again on the same socket replaces its listeners and token.
      channels.set(topic, { topic, listeners, token: textOf(payload.access_token) });
      reply({ postgres_changes: listeners });
    } else if (event === 'access_token' && channel) {
      channel.token = textOf(payload.access_token);
    } else if (event === 'phx_leave') {
      channels.delete(topic);
      reply({});
    } else if (event === 'heartbeat') {
      reply({});
    }
  });
  // An `error` event without a handler would be thrown by Node. Terminating leads to `close`,
  // which drops the socket from the map.
  socket.on('error', () => socket.terminate());
}

const ownerOf = (row: object | null): unknown => row && Reflect.get(row, 'captain_id');

/** Sends the changes of a captain's rows to the channels that the captain has open. */
export function serveRealtime(server: Server, { world, sessions }: Backend) {
  const sockets = new Map<WebSocket, Map<string, Channel>>();

  const webSockets = new WebSocketServer({ server, path: '/realtime/v1/websocket' });
  webSockets.on('connection', (socket) => {
    const channels = new Map<string, Channel>();
    sockets.set(socket, channels);
    converse(socket, channels);
    socket.on('close', () => sockets.delete(socket));
  });

  function announce({ table, type, row, before }: Change) {
    // Both versions count: a row that moves from one captain to another is announced to both, and
    // a change whose `row` is null still finds its owner through `before`.
    const owners = [ownerOf(row), ownerOf(before)];
    const data = {
      schema: 'public',
      table,
      type,
      commit_timestamp: world.clock.instant(),
      columns: [],
      errors: null,
      ...(row && { record: row }),
      old_record: { id: before && Reflect.get(before, 'id') },
    };
    for (const [socket, channels] of sockets)
      for (const { topic, listeners, token } of channels.values()) {
        // With listener 1 on `orders` and listener 2 on `notifications`, a changed notification
        // gives `[2]`.
        const ids = listeners.filter((one) => one.table === table).map((one) => one.id);
        // The token is resolved anew for each change, so a channel falls silent once its token
        // expires or its captain is switched off, and resumes when the client sends a valid token.
        const captain = captainOf(world, sessions.userOf(token));
        if (ids.length === 0 || !captain || !owners.includes(captain.id)) continue;
        socket.send(JSON.stringify([null, null, topic, 'postgres_changes', { ids, data }]));
      }
  }

  // The journal calls this after a whole attempt has succeeded, so work that was undone is not
  // announced.
  const stop = world.journal.onChange((change) => {
    if (published.includes(change.table)) announce(change);
  });

  return {
    close() {
      stop();
      // Closing a `WebSocketServer` does not end connections that are already open, so they are
      // terminated here.
      for (const socket of sockets.keys()) socket.terminate();
      webSockets.close();
    },
  };
}
