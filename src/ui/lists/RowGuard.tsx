// Error boundary for one row: a record that can't be drawn says so in its place, and the others stay.
import { Component, type PropsWithChildren } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { captureException } from '@/platform/errorReports';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

const Unreadable = () => (
  <Text variant="P14" tone="secondary" style={{ paddingVertical: Sizing.spacer.medium }}>
    {useTranslation().t('unreadableRow')}
  </Text>
);

export class RowGuard extends Component<PropsWithChildren, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: unknown) {
    captureException(error);
  }

  /** The record may have been put right at the bank. */
  componentDidUpdate({ children }: PropsWithChildren) {
    if (this.state.hasFailed && children !== this.props.children) this.setState({ hasFailed: false });
  }

  render() {
    return this.state.hasFailed ? <Unreadable /> : this.props.children;
  }
}
