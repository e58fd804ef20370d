/*
 * Declares adding, changing and deleting a saved payment, each with its meaning and the event on
 * which the list reloads.
 */
import { declareChange, ends, makes, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import {
  AddPredefinedPaymentDocument,
  DeletePredefinedPaymentDocument,
  ModifyPredefinedPaymentDocument,
} from './savedPayments.generated';

const touches = [Events.REFETCH_PREDEFINED_PAYMENTS];

export const addPredefinedPayment = declareChange(AddPredefinedPaymentDocument, {
  means: ({ predefinedPayment }) => makes(predefinedPayment),
  touches,
});

export const modifyPredefinedPayment = declareChange(ModifyPredefinedPaymentDocument, {
  // `changeSavedPayment` builds the same record key, so the two must stay alike. The hash is
  // passed separately as the third argument and blanked among the fields.
  means: ({ predefinedPayment }) =>
    sets(
      `saved payment ${predefinedPayment?.id}`,
      { ...predefinedPayment, immutableHash: null },
      predefinedPayment?.immutableHash,
    ),
  touches,
});

export const deletePredefinedPayment = declareChange(DeletePredefinedPaymentDocument, {
  means: ({ predefinedPayment }) => ends(`saved payment ${predefinedPayment?.id}`),
  touches,
});
