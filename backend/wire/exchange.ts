import type { IncomingHttpHeaders } from 'node:http';
import type { Switches } from '../steering/switches';
import type { Training } from '../training/training';
import type { Failure } from '../world/refusal';
import type { World } from '../world/world';
import type { Sessions } from './sessions';

export interface Backend {
  world: World;
  sessions: Sessions;
  switches: Switches;
  training: Training;
}

export interface Exchange {
  method: string;
  path: string;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  body: Buffer;
  /** The address of this backend as the caller knows it. */
  origin: string;
}

export interface Reply {
  status: number;
  json?: unknown;
  bytes?: Buffer;
  type?: string;
}

/** What a request leads to. */
export interface Endpoint {
  /** Tests list, fail, delay and lose calls by this name. */
  name: string;
  parameters?: unknown;
  answer(): Reply | Promise<Reply>;
  /** Services word their failures differently; without this it is done as for procedures. */
  failure?(failure: Failure): unknown;
}

/** Finds the endpoint when the request is for this service. */
export type Service = (backend: Backend, exchange: Exchange) => Endpoint | undefined;

export const readJson = (exchange: Exchange): unknown =>
  exchange.body.length === 0 ? {} : JSON.parse(exchange.body.toString());

/** The rest of the path below a folder. */
export const below = (folder: string, { path }: Exchange): string | undefined =>
  path.startsWith(folder) ? decodeURIComponent(path.slice(folder.length)) : undefined;
