/*
 * Pins down which files validatePeerProof takes or refuses, right at its limits, and how kilobytes
 * rounds.
 */
import { kilobytes, peerProofMaxBytes, validatePeerProof } from './proof-file';

const file = { name: ' وصل.pdf ', mimeType: 'application/pdf', size: 1 };

test('a proof is taken with its trimmed name, up to the last byte', () => {
  expect(validatePeerProof(file)).toEqual({ ...file, name: 'وصل.pdf' });
  const largest = { ...file, name: 'م'.repeat(120), size: peerProofMaxBytes };
  expect(validatePeerProof(largest)).toEqual(largest);
  // Each size is wrapped in one non-word character on either side, so three stand between two
  // sizes: a closing one, the comma of join and an opening one.
  expect([1, 1024, 1025].map(kilobytes).join()).toMatch(/^\W1 KB\W{3}1 KB\W{3}2 KB\W$/);
});

// Each row spoils one field of the good file and names a part of the message expected for it.
test.each([
  [{ name: '  ' }, 'اسم المرفق'],
  [{ name: 'م'.repeat(121) }, 'اسم المرفق'],
  [{ name: 'وصل\t.pdf' }, 'اسم المرفق'],
  [{ mimeType: undefined }, 'JPEG'],
  [{ mimeType: 'text/html' }, 'JPEG'],
  [{ size: 0 }, 'حجم المرفق'],
  [{ size: peerProofMaxBytes + 1 }, 'حجم المرفق'],
])('a file with %j is refused', (change, text) => {
  expect(() => validatePeerProof({ ...file, ...change })).toThrow(text);
});
