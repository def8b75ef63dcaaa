/*
 * Holds two gallery sections of fixed samples: navigation bars in their title, button, badge and
 * gradient variants, and the pages that take the place of missing content. A section is a title
 * plus a render function, so its elements are built when render is called and not when the module
 * loads. The samples with a button or an icon to press share one toast handler.
 */
import { View } from 'react-native';
import { DefaultEnum, DefaultView } from 'kiv-app-basic-module/DefaultView';
import { ErrorView } from 'kiv-app-basic-module/ErrorBoundary';
import { LoadingSpinner } from 'kiv-app-basic-module/LoadingSpinner';
import { AppDefaultView } from '@/components/AppDefaultView';
import { NavBar } from '@/components/NavBar';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { Toast } from '@/platform/toast';
import type { GallerySection } from '../section';

const press = () => Toast.plain('右侧');

export const navBars: GallerySection = {
  title: '导航栏',
  render: () => (
    <View style={{ gap: 12 }}>
      <NavBar title="运单详情" />
      <NavBar title="发布计划" rightTitle="保存草稿" rightTitleRedPoint onRight={press} />
      <NavBar title="消息" rightIcon={Images.icon_msg} rightLabel="消息" badge onRight={press} />
      <NavBar title="联系客服" showGoBack={false} rightIcon={Images.icon_contact} IconTitle="客服" onRight={press} />
      <NavBar title="一个长得放不下的标题，需要在末尾省略" rightTitle="保存草稿" isShowGradient onRight={press} />
      <NavBar title="首页" titleFlag isShowGradient showGoBack={false} />
    </View>
  ),
};

export const emptyViews: GallerySection = {
  title: '缺省页',
  // The numbers 0 to 7 go straight to AppDefaultView as its type and also serve as keys, so they
  // have to stay distinct. The CUSTROM view after them brings its own image, texts and button.
  render: () => (
    <View style={{ gap: 12, backgroundColor: Colors.card }}>
      {[0, 1, 2, 3, 4, 5, 6, 7].map((type) => (
        <AppDefaultView key={type} defaultConfig={{ type }} />
      ))}
      <DefaultView
        defaultConfig={{
          type: DefaultEnum.CUSTROM,
          image: Images.default.no_car,
          title: '还没有车辆',
          content: '添加车辆后即可接单',
          buttonText: '添加车辆',
          onClick: press,
        }}
      />
      <LoadingSpinner />
      <ErrorView />
    </View>
  ),
};
