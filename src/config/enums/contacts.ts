/** Side on which a company loads or unloads */
export const ContactUnitTypeEnum = {
  None: 'none',
  Delivery: 'delivery',
  Receivor: 'receivor',
  DeliveryAndReceivor: 'deliveryAndReceivor',
} as const;
export type ContactUnitTypeEnum = (typeof ContactUnitTypeEnum)[keyof typeof ContactUnitTypeEnum];

/** How an address is tied to the warehouse records */
export const StockFormTypeEnum = {
  None: 'none',
  Create: 'create',
  ChangeRoom: 'changeRoom',
  ChangeArea: 'changeArea',
} as const;
export type StockFormTypeEnum = (typeof StockFormTypeEnum)[keyof typeof StockFormTypeEnum];
