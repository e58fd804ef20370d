/*
 * Runs the Android implementation in a DOM and follows one notice while windows open and close
 * around it. All steps rerender the same mounted tree, so each starts from the layers that the one
 * before has left.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
// The extension selects the Android implementation.
import { AboveWindows, AboveWindowsOutlet } from './AboveWindows.tsx';

const Page = ({ windows, notice }: { windows: string[]; notice?: string }) => (
  <div title="screen">
    {notice && (
      <AboveWindows>
        <p>{notice}</p>
      </AboveWindows>
    )}
    {windows.map((name) => (
      <div key={name} title={name}>
        <AboveWindowsOutlet />
      </div>
    ))}
  </div>
);

test('a notice is rendered once, in the window that was opened last', () => {
  const { rerender } = render(<Page windows={[]} />);
  // In the third step `dialog` stands before `sheet` in the tree but mounts after it. It must get
  // the notice, because the order of opening counts and not the position.
  const steps = [
    { windows: [], notice: 'Failed', shown: ['screen: Failed'] },
    { windows: ['sheet'], notice: 'Failed', shown: ['sheet: Failed'] },
    { windows: ['dialog', 'sheet'], notice: 'Offline', shown: ['dialog: Offline'] },
    { windows: ['sheet'], notice: 'Offline', shown: ['sheet: Offline'] },
    { windows: ['sheet'], notice: undefined, shown: [] },
  ];
  for (const { shown, ...props } of steps) {
    rerender(<Page {...props} />);
    const notices = screen.queryAllByRole('paragraph');
    // Outlets add no element of their own, so the parent's title names the place that rendered the
    // notice.
    expect(notices.map((notice) => `${notice.parentElement?.title}: ${notice.textContent}`)).toEqual(shown);
  }
});
