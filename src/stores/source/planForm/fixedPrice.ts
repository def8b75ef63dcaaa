import { AuthApi } from '@/services/facades';

/** A line or a category of goods is priced by a fixed mileage. It holds where both are. */
export interface FixedPrice {
  /** Kilometres. */
  readonly fixedMileage?: number | null;
}

const KINDS = { line: 1, category: 2 };

export const fetchFixedPrice = async (kind: keyof typeof KINDS, id: string): Promise<FixedPrice | undefined> =>
  (id && (await AuthApi.getLineInfoService().getLinfoByKey(KINDS[kind], id))) || undefined;
