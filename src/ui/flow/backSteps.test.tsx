/*
 * Runs a small order flow inside the app and goes back through it, in a sheet and in a screen, by
 * the back key and by the header. `Order` keeps the name for the whole flow, while `Remark` holds
 * its own text and registers a back step of its own. That gives entries that survive a step back
 * and entries that are lost by it, and the tests check that the question comes up just for the
 * second kind or when the whole flow closes.
 */
import { control, field, notSee, openApp, press, pressBackKey, see, type } from '@tests/app';
import { loadedPage } from '@tests/webPage';
import { useState } from 'react';
import { View } from 'react-native';
import { describe, expect, test } from 'vitest';
import { noop } from '@/core/values';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FormInput } from '@/ui/form/FormInput';
import { Screen } from '@/ui/layout/Screen';
import { Sheet } from '@/ui/modal/Sheet';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';
import { AnimatedFlow } from './AnimatedFlow';
import { useBackStep } from './backSteps';
import { SheetHeader } from './SheetHeader';

/** Loses its text when it is left. */
const Remark = ({ onBack }: { onBack: () => void }) => {
  const [text, setText] = useState('');
  // An empty remark has nothing to lose, so Back leaves it without a question.
  useBackStep({ onBack, hasEntries: text !== '' });
  return <FormInput label="Remark" value={text} onChange={setText} />;
};

/** In a sheet, or in a screen of its own. */
const Order = ({ onLeave }: { onLeave?: () => void }) => {
  const [step, setStep] = useState(0);
  const [name, setName] = useState('');
  const [hasRemark, setHasRemark] = useState(false);
  const [isSending, setSending] = useState(false);
  // Nothing sets `isSending` back to false, so the lock holds from "Send" until the test ends.
  useSheetLock(isSending);
  // At the first step there is no `onBack`, so Back leaves the flow and the name counts as lost.
  // At the second step Back stops at `onBack`, and the name is kept.
  const frame = {
    title: 'Order',
    onBack: step > 0 ? () => setStep(step - 1) : undefined,
    hasEntries: name !== '',
  };
  const steps = (
    <AnimatedFlow currentStep={step}>
      <View>
        <FormInput label="Name" value={name} onChange={setName} />
        <PrimaryButton title="Next" handleClick={() => setStep(1)} />
      </View>
      {hasRemark ? (
        <Remark onBack={() => setHasRemark(false)} />
      ) : (
        <>
          <PrimaryButton title="Add a remark" handleClick={() => setHasRemark(true)} />
          <PrimaryButton title="Send" handleClick={() => setSending(true)} />
        </>
      )}
    </AnimatedFlow>
  );
  if (onLeave) return <Screen {...{ ...frame, onLeave }}>{steps}</Screen>;
  return (
    <>
      <SheetHeader {...frame} />
      {steps}
    </>
  );
};

const Page = ({ inScreen = false }) => {
  const [isOpen, setOpen] = useState(true);
  // Once left, the screen gives way to the branch below, so "Closed" marks the end in both cases.
  if (inScreen && isOpen) return <Order onLeave={() => setOpen(false)} />;
  return (
    <>
      <Text>{isOpen ? 'Ordering' : 'Closed'}</Text>
      <Sheet visible={isOpen} onHidden={() => setOpen(false)}>
        <Order />
      </Sheet>
    </>
  );
};

const question = 'Do you want to leave?';

// The header's button is labelled "Close" at the first step of the sheet and "Back" later, so the
// pattern takes either.
describe.each([
  ['the back key', pressBackKey],
  ['the header', () => press(/^(Back|Close)$/)],
])('%s', (_, goBack) => {
  test.each([
    ['sheet', false],
    ['screen', true],
  ])(
    'returns from the innermost step first, keeps what the flow keeps, and asks before the %s closes',
    async (__, inScreen) => {
      await openApp({ content: <Page inScreen={inScreen} /> });
      await type('Name', 'Mari');
      await press('Next');
      await press('Add a remark');
      // `Remark` mounted after the header and so registered last, which makes its `onBack` the
      // first to be used.
      await goBack();
      await see('Add a remark');

      await press('Add a remark');
      await type('Remark', 'Soon, please');
      await goBack();
      await see(question);
      // "No" keeps the remark open with its text, so the next Back asks again.
      await press('No');
      await goBack();
      await press('Yes');
      await see('Add a remark');

      // The name is still entered, but this step back doesn't pass the entry that guards it, so no
      // question may appear.
      await goBack();
      await see('Next');
      await notSee(question);
      await goBack();
      await see(question);
      await press('Yes');
      await see('Closed');
    },
  );

  test('closes an untouched sheet without asking', async () => {
    await openApp({ content: <Page /> });
    await goBack();
    await see('Closed');
  });
});

test('a sheet that is sending stays where it is', async () => {
  await openApp({ content: <Page /> });
  await press('Next');
  await press('Send');
  await pressBackKey();
  await see('Send');
  expect(await control('Back')).toBeDisabled();
});

test('a page of the internet bank over a screen with entries opens without a question', async () => {
  const { bank } = await openApp({
    content: (
      <Screen title="Order">
        <Remark onBack={noop} />
        <TextContent text={'<a href="deposits">Terms</a>'} />
      </Screen>
    ),
  });
  bank.answer('/handover/token', { handoverToken: 'one-time' });
  await type('Remark', 'Soon, please');
  await press('Terms');
  await loadedPage();
  await press('Close');
  // The text is state of `Remark`, so it would be empty if the screen had been mounted anew.
  expect(await field('Remark')).toMatchObject({ value: 'Soon, please' });
});
