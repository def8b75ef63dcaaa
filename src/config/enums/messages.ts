/** Channel of a message */
export const SendMethod = { None: 'none', Web: 'web', App: 'app', SMS: 'sMS' } as const;
/**
 * Only the first letter is lowered from key to value, so SMS is 'sMS'; neither 'sms' nor 'SMS'
 * matches.
 */
export type SendMethod = (typeof SendMethod)[keyof typeof SendMethod];

export const MessageTypeEnum = { None: 'none', Url: 'url' } as const;
export type MessageTypeEnum = (typeof MessageTypeEnum)[keyof typeof MessageTypeEnum];

export const NewSearchTypeEnum = { Title: 'title', OperateName: 'operateName' } as const;
export type NewSearchTypeEnum = (typeof NewSearchTypeEnum)[keyof typeof NewSearchTypeEnum];

/**
 * No None member exists, so a filter for news of every status needs a value from outside this
 * list.
 */
export const NewsStatusEnum = { Draft: 'draft', Push: 'push', Edited: 'edited' } as const;
export type NewsStatusEnum = (typeof NewsStatusEnum)[keyof typeof NewsStatusEnum];

/** Audience of an announcement */
export const PushNewsTypeEnum = { Enterprise: 'enterprise', Driver: 'driver' } as const;
/**
 * Overlaps with AdvertisementPortTypeEnum only in 'enterprise': the driver side is 'driver' here
 * and 'drivr' there, so convert by member instead of passing the text on.
 */
export type PushNewsTypeEnum = (typeof PushNewsTypeEnum)[keyof typeof PushNewsTypeEnum];

/** Where an advert is shown */
export const AdvertisementNodeTypeEnum = { StartPage: 'startPage', MyPage: 'myPage' } as const;
export type AdvertisementNodeTypeEnum = (typeof AdvertisementNodeTypeEnum)[keyof typeof AdvertisementNodeTypeEnum];

/** Which app an advert is for */
export const AdvertisementPortTypeEnum = { Enterprise: 'enterprise', Drivr: 'drivr' } as const;
export type AdvertisementPortTypeEnum = (typeof AdvertisementPortTypeEnum)[keyof typeof AdvertisementPortTypeEnum];

/**
 * Has no value in common with AdvertisementNodeTypeEnum: 'aPPStart' here is not 'startPage' there,
 * and the two cannot be compared directly.
 */
export const AdvertisementTitleTypeEnum = { UserCenter: 'userCenter', APPStart: 'aPPStart' } as const;
export type AdvertisementTitleTypeEnum = (typeof AdvertisementTitleTypeEnum)[keyof typeof AdvertisementTitleTypeEnum];
