import { useState } from 'react';
import type { Id } from '@/domain/records/vocabulary';
import { random } from '@/platform/random';

/** Work of a sheet whose failure is told in the sheet; the button that began it sees the failure too. */
export function useAttempt() {
  const [alert, setAlert] = useState('');
  const [request, setRequest] = useState(random.uuid);

  /** The next press is a request of its own. */
  const renew = () => setRequest(random.uuid());

  const attempt = async <Result>(work: () => Promise<Result>): Promise<Result> => {
    try {
      return await work();
    } catch (failure) {
      setAlert(failure instanceof Error ? failure.message : String(failure));
      throw failure;
    }
  };

  /** A change that the server knows by its request id; after a failure the next press is a new request. */
  const send = async <Result>(work: (request: Id) => Promise<Result>): Promise<Result> => {
    setAlert('');
    try {
      return await attempt(() => work(request));
    } catch (failure) {
      renew();
      throw failure;
    }
  };

  return { alert, setAlert, attempt, send, renew };
}
