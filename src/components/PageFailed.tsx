import { DefaultEnum, DefaultView } from 'kiv-app-basic-module/DefaultView';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';

/** Stands in the place of a page that could not be had. */
export const PageFailed = ({ onRetry }: { onRetry: () => unknown }) => (
  <DefaultView
    defaultConfig={{
      type: DefaultEnum.CUSTROM,
      image: Images.default.no_network,
      title: text('components.cus_80'),
      buttonText: text('pay.pwd_31'),
      onClick: onRetry,
    }}
  />
);
