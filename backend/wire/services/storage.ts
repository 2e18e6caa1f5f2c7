/*
 * Stores and hands out files for which a slot row already exists. An upload must fit its slot,
 * signing checks that the captain may read the file and issues a token with a time limit, and a
 * download relies on that token alone, without a session. The object name, bucket and path joined
 * by a slash, ties slot, stored object and token together.
 */
import { randomUUID } from 'node:crypto';
import { record, whole } from '../../procedures/parameters';
import type { Failure } from '../../world/refusal';
import type { SlotRow, StoredObject } from '../../world/rows';
import type { World } from '../../world/world';
import type { Backend, Endpoint, Exchange, Reply } from '../exchange';
import { below, readJson } from '../exchange';
import { readToken, writeToken } from '../tokens';
import { captainOf } from './remote-procedures';

const folder = '/storage/v1/object/';

/**
 * An empty code falls back to the HTTP status as text, so `statusCode` is always filled.
 */
const failure = ({ status, code, message }: Failure) => ({
  statusCode: code || String(status),
  error: code,
  message,
});

const refused = (code: string, error: string, message: string): Reply => ({
  status: 400,
  json: { statusCode: code, error, message },
});
const notAllowed = () => refused('403', 'Unauthorized', 'new row violates row-level security policy');
const notFound = () => refused('404', 'not_found', 'Object not found');

/**
 * A slot with bucket `b` and path `x/1.png` answers to the name `b/x/1.png`.
 */
const slotOf = (world: World, name: string): Readonly<SlotRow> | undefined =>
  world.slots.find((slot) => `${slot.bucket}/${slot.path}` === name);

/** The captain who made a file, and for a proof the other side of its transfer. */
function mayRead(world: World, slot: Readonly<SlotRow>, captainId: string): boolean {
  // When the slot's subject is not a peer transfer, both sides are undefined and only the slot's
  // own captain matches.
  const transfer = world.peerTransfers.get(slot.subject_id);
  return [slot.captain_id, transfer?.sender_id, transfer?.receiver_id].includes(captainId);
}

function upload({ world, sessions }: Backend, { headers, body }: Exchange, name: string): Reply {
  const captain = captainOf(world, sessions.caller(headers));
  const slot = slotOf(world, name);
  const type = headers['content-type'] ?? '';
  // The slot was made for one captain, one content type and one exact size; a mismatch in any of
  // them, or no slot at all, gets the same refusal.
  if (!captain || slot?.captain_id !== captain.id || slot.mime_type !== type || slot.size !== body.length)
    return notAllowed();
  // A stored object is not overwritten: a second upload under its name gets a conflict.
  if (world.objects.get(name)) return refused('409', 'Duplicate', 'The resource already exists');
  world.objects.insert({ bucket: slot.bucket, path: slot.path, type, bytes: body });
  return { status: 200, json: { Id: randomUUID(), Key: name } };
}

const signing = record({ expiresIn: whole(1) });

function sign({ world, sessions }: Backend, exchange: Exchange, name: string): Reply {
  const { expiresIn } = signing(readJson(exchange));
  const captain = captainOf(world, sessions.caller(exchange.headers));
  const slot = slotOf(world, name);
  // Missing slot, missing right and missing object share one answer, so the reply does not tell
  // them apart.
  if (!captain || !slot || !mayRead(world, slot, captain.id) || !world.objects.get(name)) return notFound();
  // `expiresIn` is in seconds and the clock in milliseconds: 60 becomes 60,000 added to now.
  const token = writeToken({ name, until: world.clock.now() + expiresIn * 1000 });
  // The client encodes the path itself.
  return { status: 200, json: { signedURL: `/object/sign/${name}?token=${token}` } };
}

const file = ({ type, bytes }: Readonly<StoredObject>): Reply => ({ status: 200, type, bytes });

function download({ world }: Backend, { query }: Exchange, name: string): Reply {
  const claims = readToken(query.get('token') ?? '');
  // The token must carry this very name, so one signed for another file does not open this one. At
  // exactly `until` it still works.
  if (claims?.name !== name || Number(claims.until) < world.clock.now())
    return refused('400', 'InvalidJWT', 'invalid or expired signature');
  const object = world.objects.get(name);
  return object ? file(object) : notFound();
}

export function storage(backend: Backend, exchange: Exchange): Endpoint | undefined {
  // Signed addresses also lie under the plain folder, so they are tried first; otherwise `sign/`
  // would be read as part of an object name.
  const signed = below(`${folder}sign/`, exchange);
  const name = signed ?? below(folder, exchange);
  if (!name) return;
  // Under `sign/`, GET downloads and other methods ask for a signature; outside it, the request is
  // an upload.
  const serve = signed === undefined ? upload : exchange.method === 'GET' ? download : sign;
  return { name: 'storage', parameters: { name }, answer: () => serve(backend, exchange, name), failure };
}
