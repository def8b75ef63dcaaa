import { Actions } from '@/platform/router';

/** The kinds of certification, in the order of their cards; `offer` is the flag of `AuthStore` that offers one. */
export const authTypes = [
  { offer: 'shipper', title: 'stores.aut_316', scope: 'stores.aut_314', img: 'broker_auth' },
  { offer: 'shipperAndCarrier', title: 'stores.aut_326', scope: 'stores.aut_324', img: 'broker_carrier_auth' },
  { offer: 'carrier', title: 'stores.aut_336', scope: 'stores.aut_334', img: 'carrier_auth' },
  { offer: 'naturalPerson', title: 'stores.aut_346', scope: 'stores.aut_344', img: 'natural_person_auth' },
] as const;

export type AuthType = (typeof authTypes)[number];

/** With `isFromAuth` the form begins a new application; without, it goes on with the one that is held. */
export function openAuthForm(kind: AuthType['offer'], props: { isFromAuth?: boolean } = {}): void {
  if (kind === 'shipper') Actions.open('BrokerEnterpriseAuth', props);
  else if (kind === 'naturalPerson') Actions.open('NaturalPersonAuth', props);
  else Actions.open('CarrierEnterpriseAuth', { ...props, isShipperAndCarrier: kind === 'shipperAndCarrier' });
}
