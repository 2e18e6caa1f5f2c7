/*
 * Offers the control and act commands over POST /control. The request is parsed and the command
 * picked while the endpoint is being looked up; the command itself runs only when answer is
 * called.
 */
import { isRecord } from '@/domain/received-values';
import type { Endpoint, Exchange } from '../wire/exchange';
import { readJson } from '../wire/exchange';
import type { Acts } from './acts';
import type { Control } from './control';

type Commands = Record<string, { fromJson(given: unknown): unknown }>;

/** The same steering for tests in another process: `{ "do": "lose", … }` or `{ "act": "write_note", … }`. */
export const controlPoint =
  (control: Control, act: Acts) =>
  (_: unknown, exchange: Exchange): Endpoint | undefined => {
    if (exchange.path !== '/control' || exchange.method !== 'POST') return;
    const given = readJson(exchange);
    const { do: order, act: deed, ...rest } = isRecord(given) ? given : {};
    const commands: Commands = deed === undefined ? control : act;
    const name = String(deed ?? order);
    // Own keys only, so an inherited name such as 'toString' counts as unknown and gets a 400.
    const chosen = Object.hasOwn(commands, name) ? commands[name] : undefined;
    return {
      name: 'control',
      answer: () =>
        chosen
          ? { status: 200, json: chosen.fromJson(rest) ?? null }
          : { status: 400, json: { message: `${name} is unknown` } },
    };
  };
