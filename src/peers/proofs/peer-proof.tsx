/*
 * Lets a captain list, open, pick and upload the files attached to one transfer. A picked file is
 * validated, gets a request id and waits in chosen until the captain uploads it; after that the
 * list is asked for again. Picking, uploading and opening all go through run, which shares one
 * work state and one message among them, so a new task is turned away while another is shown as
 * running.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useAnswer } from '@/core/answers/use-answer';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import { api } from '@/core/backend/client';
import { config } from '@/core/config';
import { messageOf } from '@/core/message-of';
import type { ProofFile } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { PeerFailure } from '@/peers/widgets/peer-failure';
import { PeerWaiting } from '@/peers/widgets/peer-waiting';
import { pickDocument } from '@/platform/document-picker';
import { links } from '@/platform/links';
import { random } from '@/platform/random';
import { Button } from '@/ui/controls/button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { ChosenProof } from './chosen-proof';
import { peerProofTypes, validatePeerProof } from './proof-file';
import { StoredProof } from './stored-proof';

interface PeerProofProps {
  transferId: Id;
  readonly: boolean;
}

/** Seconds for which the address of a proof is good. */
const VALID_FOR = 60;

interface Chosen {
  uri: string;
  name: string;
  mimeType: string;
  size: number;
  /** The server stores the same choice once. */
  request: Id;
}

async function choose(): Promise<Chosen | null> {
  const picked = await pickDocument(peerProofTypes);
  // A pick without a result passes through as it is. The request id is made here, once for each
  // choice, so a repeated upload of that choice carries the same id, while picking the same file
  // again makes a new one.
  return picked && { ...validatePeerProof(picked), uri: picked.uri, request: random.uuid() };
}

async function openStored(file: ProofFile, isShown: () => boolean) {
  const address = await api.storedFileAddress(file, VALID_FOR);
  // Asked after the wait and not before it, because the answer can change while the address is on
  // its way.
  if (!isShown()) return;
  // An origin is scheme, host and port: all three have to match the backend's, while path and
  // query may differ. The error ends up in the message through run.
  if (new URL(address).origin !== new URL(config.backendUrl).origin) throw new Error('رابط المرفق غير صالح.');
  await links.open(address);
}

/** Photos and papers of a handover. They prove something, and move nothing. */
export function PeerProof({ transferId, readonly }: PeerProofProps) {
  const { s } = useTheme();
  const [isOpen, setOpen] = useState(false);
  const [chosen, setChosen] = useState<Chosen | null>(null);
  // Null while idle. The picker counts as 'opening' too, and only 'uploading' replaces the list
  // with the waiting view.
  const [work, setWork] = useState<'uploading' | 'opening' | null>(null);
  const [message, setMessage] = useState('');
  // The key is the transfer's id only while the section is open and not readonly; otherwise it is
  // null, as there is nothing to ask for.
  const stored = useAnswer(isOpen && !readonly ? transferId : null, () => api.peerProofs(transferId));
  const begin = useNewestOnly();
  const isUploading = work === 'uploading';

  // Clears the last message before it starts and turns a failure into a new one. Work is freed
  // whether the task succeeds or fails; without that, later taps would be turned away for good.
  const run = (kind: typeof work, task: () => Promise<void>) => {
    if (work || readonly) return;
    setWork(kind);
    setMessage('');
    void task()
      .catch((failure: unknown) => setMessage(messageOf(failure, 'تعذّر حفظ المرفق؛ أعد المحاولة.')))
      .finally(() => setWork(null));
  };

  const pick = () =>
    run('opening', async () => {
      const file = await choose();
      if (file) setChosen(file);
    });

  const upload = (file: Chosen) =>
    run('uploading', async () => {
      await api.uploadPeerProof(transferId, file.request, file);
      // The choice is dropped only if asking for the list again succeeded. Otherwise it stays on
      // screen, and another upload sends it under the same request id.
      if (await stored.again()) setChosen(null);
    });

  return (
    <View style={{ gap: 10 }}>
      <Button
        outline
        icon="receipt"
        label={isOpen ? 'إخفاء مرفقات التسليم' : 'مرفقات التسليم الاختيارية'}
        disabled={isUploading}
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen && (
        <>
          <Text style={s.muted}>صور أو مستند تسليم، للطرفين والإدارة. المرفق لا يعتمد الاستلام.</Text>
          {readonly && <Text style={s.muted}>اتصل بالإنترنت لعرض المرفقات أو رفعها.</Text>}
          {isUploading ? (
            <PeerWaiting label="نرفع المرفق ونحفظه" detail="يبقى الإجراء المالي مستقلاً" />
          ) : (
            <>
              {stored.answer?.map((file) => (
                <StoredProof
                  key={file.id}
                  file={file}
                  disabled={readonly}
                  onOpen={() => run('opening', () => openStored(file, begin()))}
                />
              ))}
              {stored.answer?.length === 0 && <Text style={s.muted}>لا توجد مرفقات محفوظة.</Text>}
              {chosen && <ChosenProof file={chosen} disabled={readonly} onUpload={() => upload(chosen)} />}
              <Button
                outline
                icon="plus"
                label={chosen ? 'اختيار ملف آخر' : 'إرفاق صورة أو PDF'}
                disabled={readonly}
                onPress={pick}
              />
              <Text style={[s.muted, { fontSize: 12 }]}>JPEG / PNG / PDF · حتى10MB</Text>
            </>
          )}
          <PeerFailure
            message={message || stored.error}
            busy={isUploading}
            onRetry={chosen ? () => upload(chosen) : undefined}
          />
        </>
      )}
    </View>
  );
}
