// The share sheet: a text can be copied, a file saved.
import { ask, create } from './browserPhone/surface';
import { copyText } from './clipboard';

export const isSharingAvailable = async () => true;

/**
 * Resolves without copying when the question is answered with no. A failed copy rejects.
 */
export const shareText = async (message: string, title = 'Share'): Promise<void> => {
  if (await ask({ title, message, confirm: 'Copy', cancel: 'Close' })) await copyText(message);
};

export const shareFile = async (address: string): Promise<void> => {
  // The fragment of the address carries the file's name, percent-encoded: an address ending in
  // `#my%20file.pdf` gives `my file.pdf`. Text that isn't an absolute URL makes `new URL` throw,
  // which rejects the promise before anything is asked.
  const download = decodeURIComponent(new URL(address).hash.slice(1));
  if (await ask({ title: 'Share', message: download, confirm: 'Save', cancel: 'Close' })) {
    create('a', { href: address, download }).click();
  }
};
