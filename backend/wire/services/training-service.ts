/*
 * Passes POST bodies for the training address to the training object and wraps its result as JSON.
 */
import { isRecord } from '@/domain/received-values';
import { TrainingRefusal } from '../../training/training';
import type { Backend, Endpoint, Exchange, Reply } from '../exchange';
import { readJson } from '../exchange';

function answer({ training }: Backend, given: Record<string, unknown>): Reply {
  try {
    return { status: 200, json: training.answer(given.action, given) };
  } catch (error) {
    // Training refusals carry their own status and become a normal reply; other errors are passed
    // on to whoever called `answer`.
    if (error instanceof TrainingRefusal) return { status: error.status, json: { error: error.message } };
    throw error;
  }
}

/** The practice environment answers on the same address, though it is a service of its own. */
export function trainingService(backend: Backend, exchange: Exchange): Endpoint | undefined {
  if (exchange.path !== '/api/training' || exchange.method !== 'POST') return;
  const parameters = readJson(exchange);
  return {
    name: 'training',
    parameters,
    // A body that is not a record is treated as an empty one, so the training object receives an
    // undefined action.
    answer: () => answer(backend, isRecord(parameters) ? parameters : {}),
    failure: ({ message }) => ({ error: message }),
  };
}
