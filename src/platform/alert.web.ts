/*
 * Asks a question in a modal dialog element that is built for each call and removed when it
 * closes. Both buttons submit a form whose method is "dialog", which closes the dialog with the
 * pressed button's value as its returnValue. The close event is the one place where the promise
 * resolves.
 */
import type { confirmAlert as native } from './alert';

function createButton(label: string, answer: string) {
  const button = document.createElement('button');
  button.value = answer;
  button.textContent = label;
  return button;
}

export const confirmAlert: typeof native = ({ title, message, confirm, cancel }) =>
  new Promise((resolve) => {
    const dialog = document.createElement('dialog');
    const heading = document.createElement('h2');
    const text = document.createElement('p');
    const form = document.createElement('form');

    // Set as textContent, so markup in the words is shown and not run.
    heading.textContent = title;
    text.textContent = message;
    form.method = 'dialog';
    form.append(createButton(cancel, ''), ' ', createButton(confirm, 'confirm'));
    dialog.dir = 'rtl';
    dialog.ariaLabel = title;
    dialog.append(heading, text, form);
    // Escape closes this dialog and nothing behind it.
    dialog.addEventListener('keydown', (event) => event.stopPropagation());
    dialog.addEventListener('close', () => {
      dialog.remove();
      // Escape closes the dialog without the value "confirm", so it resolves to false like the
      // cancel button.
      resolve(dialog.returnValue === 'confirm');
    });
    document.body.append(dialog);
    dialog.showModal();
  });
