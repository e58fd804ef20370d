/*
 * Checks in a rendered DOM that a nested Text keeps its parent's colour when it sets only a
 * variant, and its parent's font size when it sets only a tone.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Text } from './Text';

test('a nested text overrides only the props that it sets', () => {
  render(
    <Text variant="L12" tone="error">
      Read <Text variant="L12Bold">all</Text> of the <Text tone="interactive">terms</Text>
    </Text>,
  );
  const outer = screen.getByText(/Read/);
  // The computed colour may be reported as `inherit` or as the parent's value. Escaping keeps
  // brackets in a colour from acting as a pattern.
  expect(getComputedStyle(screen.getByText('all')).color).toMatch(
    new RegExp(`inherit|${RegExp.escape(outer.style.color)}`),
  );
  expect(getComputedStyle(screen.getByText('terms')).fontSize).toMatch(/inherit|12px/);
  expect(screen.getByText('terms').style.color).not.toBe(outer.style.color);
});
