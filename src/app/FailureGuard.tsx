// Error boundary: without it, one screen that throws would leave an empty page.
import TriangleAlertIcon from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import { Component, type PropsWithChildren } from 'react';
import { Events, emit } from '@/core/events';
import { useTranslation } from '@/i18n/useTranslation';
import { captureException } from '@/platform/errorReports';
import { ServiceOverlay } from '@/ui/feedback/ServiceOverlay';

/**
 * Replaces children that throw while rendering with a retry view. `getDerivedStateFromError` sets
 * the flag that makes the next render show `FailureView`, and `componentDidCatch` then reports the
 * error and announces the changed screen. The button clears the flag, which mounts the children
 * anew; if they throw again, the view returns. `FailureView` is a function because a class can't
 * call the translation hook.
 */
const FailureView = ({ onRetry }: { onRetry: () => void }) => {
  const { t } = useTranslation();
  return (
    <ServiceOverlay
      icon={TriangleAlertIcon}
      title={t('requestError.title')}
      details={t('requestError.details')}
      buttonTitle={t('tryAgain')}
      onRetry={onRetry}
    />
  );
};

export class FailureGuard extends Component<PropsWithChildren, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: unknown) {
    captureException(error);
    emit(Events.SCREEN_CHANGED);
  }

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return <FailureView onRetry={() => this.setState({ hasFailed: false })} />;
  }
}
