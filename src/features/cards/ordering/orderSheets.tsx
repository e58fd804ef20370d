// The order sheets' contents, which load when a sheet is first opened. Render them inside `Suspense`.
import { lazyScreen } from '@/ui/navigation/lazyScreen';

export const CardOrderModalContent = lazyScreen(
  async () => (await import('@/features/card_ordering/order/CardOrderModalContent')).CardOrderModalContent,
);

export const OrderNewOVCard = lazyScreen(
  async () => (await import('@/features/card_ordering/loyalty/OrderNewOVCard')).OrderNewOVCard,
);
