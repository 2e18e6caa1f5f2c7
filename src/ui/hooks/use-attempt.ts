import { useRef, useState } from 'react';
import { NetworkError } from '@/core/backend/errors';
import { createKeptRequest } from '@/core/requests/kept-request';
import { captainStore } from '@/core/store/captain';
import type { Id } from '@/domain/records/vocabulary';
import type { Finding } from '@/domain/traces';

/** Work of a sheet whose failure is told in the sheet; the button that began it sees the failure too. */
export function useAttempt() {
  const [alert, setAlert] = useState('');
  const [request] = useState(createKeptRequest);
  const wanted = useRef<Id>(undefined);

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
   * follows once the button has shown its success, or when a lost answer turns out to have been one; but not when the
   * captain has come to want something else by then, which is still to be sent.
   */
  const send = async <Result>(
    content: unknown,
    work: (request: Id) => Promise<Result>,
    find: Finding<Result>,
    done: (result: Result) => void,
  ) => {
    setAlert('');
    const id = request.idFor(content);
    wanted.current = id;
    const sent = () =>
      work(id).catch((failure) => {
        if (!(failure instanceof NetworkError)) request.settle();
        throw failure;
      });
    const late = (result: Result) => {
      if (wanted.current === id) done(result);
    };
    const { settle } = captainStore.get();
    setTimeout(done, 700, await attempt(() => settle(sent, { find, late })));
  };

  return { alert, setAlert, attempt, send };
}
