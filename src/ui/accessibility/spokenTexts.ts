// Accessible names of icon-only controls.
import type { LocalizedText } from '@/core/localizedText';
import { useTranslation } from '@/i18n/useTranslation';

/**
 * `satisfies` checks that each entry is a LocalizedText, while `as const` keeps the exact keys.
 * The keys are the type of the names that useSpokenText accepts, so a misspelt name doesn't
 * compile.
 */
export const spokenTexts = {
  back: { et: 'Tagasi', en: 'Back', ru: 'Назад' },
  clear: { et: 'Tühjenda väli', en: 'Clear the field', ru: 'Очистить поле' },
  remove: { et: 'Kustuta', en: 'Delete', ru: 'Удалить' },
  edit: { et: 'Muuda', en: 'Change', ru: 'Изменить' },
  search: { et: 'Otsi', en: 'Search', ru: 'Поиск' },
  profile: { et: 'Profiil ja seaded', en: 'Profile and settings', ru: 'Профиль и настройки' },
  messages: { et: 'Teated', en: 'Messages', ru: 'Сообщения' },
  unreadMessages: { et: 'Uued teated', en: 'New messages', ru: 'Новые сообщения' },
  unread: { et: 'Lugemata', en: 'Unread', ru: 'Не прочитано' },
  moreInfo: { et: 'Lisainfo', en: 'More information', ru: 'Подробнее' },
  loading: { et: 'Laadin', en: 'Loading', ru: 'Загрузка' },
  hiddenAmount: { et: 'Summa on peidetud', en: 'Amount hidden', ru: 'Сумма скрыта' },
  showAmount: { et: 'Näita summat', en: 'Show the amount', ru: 'Показать сумму' },
  hideAmount: { et: 'Peida summa', en: 'Hide the amount', ru: 'Скрыть сумму' },
  found: { et: 'Leitud', en: 'Found', ru: 'Найдено' },
  position: { et: 'Koht nimekirjas', en: 'Position in the list', ru: 'Место в списке' },
} as const satisfies Record<string, LocalizedText>;

/**
 * Gives a lookup bound to the current language: with `en`, the name `back` gives "Back". The hook
 * itself follows the rules of hooks, but the function it returns may be called in a condition or a
 * loop.
 */
export const useSpokenText = () => {
  const { language } = useTranslation();
  return (name: keyof typeof spokenTexts) => spokenTexts[name][language];
};
