import { useState } from 'react';
import { NetworkError } from '@/core/backend/errors';
import { createKeptRequest } from '@/core/requests/kept-request';
import { captainStore } from '@/core/store/captain';
import type { Id } from '@/domain/records/vocabulary';
import type { Finding } from '@/domain/traces';

/** Work of a sheet whose failure is told in the sheet; the button that began it sees the failure too. */
export function useAttempt() {
  const [alert, setAlert] = useState('');
  const [request] = useState(createKeptRequest);

  const attempt = async <Result>(work: () => Promise<Result>): Promise<Result> => {
    try {
      return await work();
    } catch (failure) {
      setAlert(failure instanceof Error ? failure.message : String(failure));
      throw failure;
    }
  };

  /**
   * A change that the server knows by its request id: the same content keeps it until the server has refused it. `done`
   * follows once the button has shown its success, or when a lost answer turns out to have been one.
   */
  const send = async <Result>(
    content: unknown,
    work: (request: Id) => Promise<Result>,
    find: Finding<Result>,
    done: (result: Result) => void,
  ) => {
    setAlert('');
    const { settle } = captainStore.get();
    // Only the server's refusal settles a request: the store refuses before anything is sent.
    const ask = async () => {
      try {
        return await work(request.idFor(content));
      } catch (failure) {
        if (!(failure instanceof NetworkError)) request.settle();
        throw failure;
      }
    };
    const result = await attempt(() => settle(ask, { find, late: done }));
    setTimeout(done, 700, result);
  };

  return { alert, setAlert, attempt, send };
}
