/*
 * Shows the long sample form on a store of its own. formOf combines the form's settings with the
 * store and the handlers given here into the props of CommonRow. Typed values are written to the
 * store's authData, and a submission checks them there after a short delay. It can fail the way a
 * server's validation would, with a list of errors tied to fields.
 */
import { observable } from 'mobx';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseFormStore } from '@/components/form/BaseFormStore';
import { CommonRow } from '@/components/form/CommonRow';
import { formOf } from '@/components/form/dealNormalJsonContext';
import { longForm as config, settingsOf } from '@/components/form/longForm.sample';
import { Toast } from '@/platform/toast';
import type { GallerySection } from '../section';

class CarStore extends BaseFormStore {
  @observable accessor authData: Record<string, string> = {};
  @observable accessor isDetails = false;
  getIfHeadConfig = settingsOf;

  /** As a server would that wants more than the settings of the form have told. */
  private send = async () => {
    await new Promise((resolve) => setTimeout(resolve, 800));
    // The error speaks of Head.FileNumber, while the value is stored under head_fileNumber. Until
    // that key holds a text, the submission is rejected with an array and not with an Error; after
    // that it resolves without a value.
    if (this.authData.head_fileNumber) return;
    return Promise.reject([{ memberNames: ['Head.FileNumber'], errorMessage: '此车须填写Head.FileNumber' }]);
  };

  /**
   * Sends nothing itself: it returns the request and the handler of its success, and the request
   * starts when requestPromise is called. Both functions are arrow fields, so they keep their
   * store when passed on alone.
   */
  submit = () => ({
    requestPromise: this.send,
    dealResponse: () => Toast.success('已提交'),
  });
}

const LongForm = observer(function LongForm() {
  // The initializer runs on the first render only, so typed values survive redraws.
  const [store] = useState(() => new CarStore());
  return (
    <View style={styles.phone}>
      <CommonRow
        {...formOf(config, store, {
          submit: store.submit,
          // Lets a submission continue at once; a version that did not call next would hold it
          // back.
          isCanRequest: (next: () => void) => next(),
          onChangeText: (name: string, value: unknown) => store.setText('authData', { name, value }),
        })}
      />
    </View>
  );
});

export const longForm: GallerySection = { title: '长表单', render: () => <LongForm /> };

const styles = StylesUtil.create({ phone: { height: 720, marginHorizontal: -12 } });
