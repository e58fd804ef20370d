/*
 * Ties a signing session to the visibility of an overlay: showing it starts `runSignSession`, and
 * what that returns serves as the effect's cleanup when the overlay hides or unmounts. The session
 * puts its control code into state for drawing and hands its outcome to `close`. A cancel or a
 * back press closes with no outcome.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { FullScreenOverlay } from '@/ui/modal/FullScreenOverlay';
import type { DialogControls } from './SigningProvider';
import { runSignSession, type SessionOptions, type SigningOutcome, type SignObject } from './signSession';
import { initialCode, VerificationCodeView, VerificationType } from './VerificationCodeView';

interface Props<Started> extends DialogControls<SigningOutcome<Started>> {
  session: SessionOptions<Started>;
}

/** Runs one signing session for as long as it is visible. Features open it through `useSigning`. */
export const SignVerificationCodeView = <Started extends SignObject>({
  session,
  visible,
  close,
  onHidden,
}: Props<Started>) => {
  const { t } = useTranslation();
  const [code, setCode] = useState(initialCode);

  // An effect event sees the latest `session` and `close` without being a dependency. A new
  // `session` object on a rerender therefore does not start a second signing.
  const run = useEffectEvent(() => runSignSession(session, { onCode: setCode, onEnd: close }));
  useEffect(() => (visible ? run() : undefined), [visible]);

  return (
    <FullScreenOverlay
      name={t('verification.code')}
      visible={visible}
      onLeaving={close}
      onHidden={onHidden}
      disableCloseOnDrag
      disableCloseOnBackdropPress
      onBackPress={() => close()}
    >
      <VerificationCodeView
        code={code}
        onCancel={() => close()}
        type={VerificationType.PIN2}
        method={session.channel}
      />
    </FullScreenOverlay>
  );
};
