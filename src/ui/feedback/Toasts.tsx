import { useSyncExternalStore } from 'react';
import { Events, useEventListener } from '@/core/events';
import { Toast } from './Toast';
import type { createToastService } from './toastService';

/** Renders a toast service. */
export const Toasts = ({ service }: { service: ReturnType<typeof createToastService> }) => {
  const toasts = useSyncExternalStore(service.subscribe, service.current);
  useEventListener(Events.SCREEN_CHANGED, service.onScreenChanged);
  return toasts.map(({ id, isLeaving, message, type, closeable, autoClose, autoCloseTimeout }) => (
    <Toast
      key={id}
      visible={!isLeaving}
      message={message}
      type={type}
      closeable={closeable}
      autoClose={autoClose}
      autoCloseTimeout={autoCloseTimeout}
      onLeaving={() => service.dismiss((toast) => toast.id === id)}
      onHidden={() => service.remove(id)}
    />
  ));
};
