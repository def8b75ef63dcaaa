/*
 * Declares the one call under Bill/DataPayService, a GET without parameters whose result is left
 * untyped.
 */
import { client, get } from '@/network/operation';

export const DataPayServiceServiceProxy = client('Bill/DataPayService', {
  getCurrentDataPayConfig: get().result(),
});
