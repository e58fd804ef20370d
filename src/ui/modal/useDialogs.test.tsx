/*
 * Answers a `confirm` question in four ways within the opened app, and reads the outcome from the
 * title of the button that asked.
 */
import { openApp, press, pressBackKey, see } from '@tests/app';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useDialogs } from './useDialogs';

const ConfirmButton = ({ onDecline }: { onDecline: () => void }) => {
  const { confirm } = useDialogs();
  const [title, setTitle] = useState('Ask');
  const ask = async () => {
    setTitle((await confirm({ title: 'Delete?', showCloseButton: true, onDecline })) ? 'Deleted' : 'Kept');
  };
  return <PrimaryButton title={title} handleClick={ask} />;
};

test.each([
  ['Yes', () => press('Yes'), 'Deleted', 0],
  ['No', () => press('No'), 'Kept', 1],
  ['the cross', () => press('Close'), 'Kept', 0],
  ['the back key', pressBackKey, 'Kept', 0],
])('only Yes confirms and only No declines: %s', async (_, answer, result, declines) => {
  const onDecline = vi.fn();
  await openApp({ content: <ConfirmButton onDecline={onDecline} /> });
  await press('Ask');
  await see('Delete?');
  await answer();
  await see(result);
  // No and a dismissal both give Kept, so only this count tells them apart: 1 for No, 0 for the
  // cross and the back key.
  expect(onDecline).toHaveBeenCalledTimes(declines);
});
