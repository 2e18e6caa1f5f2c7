import { useEffect, useRef, useState } from 'react';
import { NetworkError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import { createKeptRequest } from '@/core/requests/kept-request';
import { captainStore } from '@/core/store/captain';
import type { Id } from '@/domain/records/vocabulary';
import type { Finding } from '@/domain/traces';
import { useToast } from '@/kit/feedback/toast-context';
import { contentsCheck } from '@/ui/sheet/sheet-contents';

/** How long a button shows its success before the sheet goes on. */
const SUCCESS = 700;

/** Work of a sheet whose failure is told in the sheet; the button that began it sees the failure too. */
export function useAttempt(onClose: () => void) {
  const [alert, setAlert] = useState('');
  const [request] = useState(createKeptRequest);
  const toast = useToast();
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const attempt = async <Result>(work: () => Promise<Result>): Promise<Result> => {
    const ownerNow = () => captainStore.get().snapshot?.owner;
    const owner = ownerNow();
    try {
      return await work();
    } catch (failure) {
      const title = messageOf(failure);
      setAlert(title);
      // Whoever has closed the sheet meanwhile would not see it there.
      if (!isOpen.current && owner === ownerNow()) toast.show({ title, meaning: 'problem' });
      throw failure;
    }
  };

  /**
   * A change that the server knows by its request id: the same content keeps it until the server has refused it. `done`
   * follows once the button has shown its success, or when a lost answer turns out to have been one. Then the sheet
   * closes, unless something else stands in it by then, which is still to be sent.
   */
  const send = async <Result>(
    content: unknown,
    work: (request: Id) => Promise<Result>,
    find: Finding<Result>,
    done: (result: Result) => void,
  ) => {
    setAlert('');
    const id = request.idFor(content);
    const isAsSent = contentsCheck();
    const sent = () =>
      work(id).catch((failure) => {
        if (!(failure instanceof NetworkError)) request.settle();
        throw failure;
      });
    const finish = (result: Result) => {
      setAlert('');
      done(result);
      if (isAsSent()) onClose();
    };
    const { settle } = captainStore.get();
    const result = await attempt(() => settle(sent, { find, late: finish }));
    setTimeout(finish, SUCCESS, result);
  };

  return { alert, setAlert, attempt, send };
}
