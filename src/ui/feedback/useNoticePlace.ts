import { useEffect, useState, useSyncExternalStore } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { createListeners } from '@/core/listeners';
import { useCustomSafeAreaInsets } from '@/ui/layout/safeArea';
import { useFrontModal } from '@/ui/modal/openModals';
import { HEADER_HEIGHT, Sizing } from '@/ui/theme/sizing';

/** The heights of the notices on the screen, the oldest first. */
const heights = new Map<symbol, number>();
const { subscribe, notify } = createListeners();

const heightAbove = (id: symbol) => {
  const notices = [...heights];
  const place = notices.findIndex(([other]) => other === id);
  const above = place < 0 ? notices : notices.slice(0, place);
  return above.reduce((total, [, height]) => total + height + Sizing.spacer.small, 0);
};

/**
 * Where a notice lies so that the title and Back stay free: below the header, or above a dialog. An error and a toast
 * can show at once, and the later lies below the other.
 */
export const useNoticePlace = (isShown = true) => {
  const { top } = useCustomSafeAreaInsets();
  const modal = useFrontModal();
  const [id] = useState(() => Symbol());
  const above = useSyncExternalStore(subscribe, () => heightAbove(id));

  useEffect(() => {
    if (!isShown) return;
    return () => {
      if (heights.delete(id)) notify();
    };
  }, [isShown, id]);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    heights.set(id, nativeEvent.layout.height);
    notify();
  };

  return { top: above + (modal ? (modal.noticeTop ?? top) : top + HEADER_HEIGHT), onLayout };
};
