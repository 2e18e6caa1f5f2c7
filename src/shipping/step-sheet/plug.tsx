/*
 * Connects the shipping sheet to the host: it looks up the company, the due row and the settings
 * for the order, and turns the sheet's callbacks into host actions. Reassigning and changing the
 * payment method open other sheets, while a step goes through host.run with its success text and a
 * finder for its trace.
 */
import type { Plug } from '@/contract/plug';
import { findParcelStep } from '@/domain/traces';
import { settledByAnswer } from '@/shipping/settled-by-answer';
import { shippingCall } from './shipping-call';
import { ShippingSheet } from './shipping-sheet';
import { opTitles } from './step-texts';

export const stepSheets: Plug['sheets'] = {
  shipping: {
    key: ({ order }) => order.id,
    // host.run gets a function and not a running call, so nothing is sent until the host invokes
    // it.
    Sheet: ({ host, request, order }) => (
      <ShippingSheet
        order={order}
        currency={host.currency}
        readonly={host.readonly}
        company={order.shipping_company_id ? host.companies[order.shipping_company_id] : undefined}
        due={host.dueMap[order.id]}
        pickupTemplate={host.prefs.pickupReminderTemplate}
        phoneCountry={host.snapshot.settings.phone_country || undefined}
        reassignAvailable={(host.reassignMatches[order.id] ?? []).length > 0}
        onRun={(op, fields) =>
          host.run(() => shippingCall(order.id, op, fields), `${opTitles[op]}: تم`, {
            ...settledByAnswer,
            find: findParcelStep(order.id, op),
          })
        }
        onClose={() => host.closeSheet(request)}
        onReassign={() => host.openSheet({ kind: 'reassign', order })}
        onChangeMethod={host.readonly ? undefined : () => host.openSheet({ kind: 'payment-method', order })}
        onReceiptUpdated={host.store.refreshAfterChange}
      />
    ),
  },
};
