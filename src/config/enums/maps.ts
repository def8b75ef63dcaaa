/** Provider of the server's map pages */
export const MapChannel = { baidu: 'baidu', gaode: 'gaode', native: 'native' } as const;
export type MapChannel = (typeof MapChannel)[keyof typeof MapChannel];
