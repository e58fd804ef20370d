/*
 * Checks `AnimatedFlow` by rendering it at one step and then rerendering the same tree at others,
 * as a parent that changes `currentStep` would. `Step` puts its press count in its text, so the
 * text shows both which step is mounted and whether its state has survived.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { Text } from '@/ui/text/Text';
import { AnimatedFlow } from './AnimatedFlow';

const Step = ({ name }: { name: string }) => {
  const [presses, setPresses] = useState(0);
  return <Text role="button" onPress={() => setPresses(presses + 1)}>{`${name} ${presses}`}</Text>;
};

const flowAt = (step: number) => (
  <AnimatedFlow currentStep={step}>
    <Step name="Amount" />
    {false}
    {null}
    <Step name="Review" />
  </AnimatedFlow>
);

// `false` and `null` hold positions 1 and 2, so "Review" is at 3. Position 4 is past the last
// child and shows nothing.
test.for([
  [0, 'Amount 0'],
  [1, ''],
  [3, 'Review 0'],
  [4, ''],
] as const)('absent children keep their positions: step %i shows "%s"', ([step, shown]) => {
  expect(render(flowAt(step)).container.textContent).toBe(shown);
});

test('the focus goes to the title of the next step or, where it has none, to that of what is around', () => {
  const flow = (step: number) => (
    <div role="dialog">
      <Text role="heading">New order</Text>
      <AnimatedFlow currentStep={step}>
        <Step name="Amount" />
        <Text role="heading">Review</Text>
        <Step name="Done" />
      </AnimatedFlow>
    </div>
  );
  const { rerender } = render(flow(0));
  // The first render must leave the focus alone.
  expect(document.activeElement).toBe(document.body);
  const focusedAt = (step: number) => {
    rerender(flow(step));
    return document.activeElement?.textContent;
  };
  expect([1, 2].map(focusedAt)).toEqual(['Review', 'New order']);
});

test('a step keeps its state while shown; once left, the state is reset and not shared with the next step', () => {
  const { rerender, container } = render(flowAt(0));
  fireEvent.click(screen.getByRole('button'));
  const shownAt = (step: number) => {
    rerender(flowAt(step));
    return container.textContent;
  };
  // Step 0 again changes nothing, so the press stays; step 3 unmounts "Amount", which then starts
  // again from 0.
  expect([0, 3, 0].map(shownAt)).toEqual(['Amount 1', 'Review 0', 'Amount 0']);
});
