import { HEADER_HEIGHT } from '@/ui/layout/ScreenHeader';
import { useCustomSafeAreaInsets } from '@/ui/layout/safeArea';
import { useFrontModal } from '@/ui/modal/openModals';

/** Where a notice lies so that the title and Back stay free: below the header, or above a dialog. */
export const useNoticeTop = () => {
  const { top } = useCustomSafeAreaInsets();
  const modal = useFrontModal();
  return modal ? (modal.noticeTop ?? top) : top + HEADER_HEIGHT;
};
