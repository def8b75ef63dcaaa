/*
 * Shows a notice on a full screen and offers one way out. The bar and the notice's button share
 * onBack, which returns to MainScreen by name, whichever scene led here.
 */
import { StyleSheet, View } from 'react-native';
import { Notice } from 'kiv-app-basic-module/Notice';
import { BaseScreen } from '@/components/BaseScreen';
import { NavBar } from '@/components/NavBar';
import { PayImages } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';

/** Tells that a card is being reviewed. */
export class CardExaminingPage extends BaseScreen {
  protected override readonly takesBackKey = true;

  /**
   * An arrow function, since it is passed on as a bare callback and still needs `this`.
   */
  override onBack = () => this.returnTo('MainScreen');

  override renderView() {
    return (
      <View style={styles.screen}>
        <NavBar onBack={this.onBack} />
        <Notice
          image={PayImages.examine}
          title={text('pay.car_26')}
          content={`${text('pay.car_27')}，${text('pay.car_27_1')}\n${text('pay.car_28')}。`}
          buttonText={text('pay.bal_77')}
          onClick={this.onBack}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.card } });
