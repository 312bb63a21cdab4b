import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '../../../assets';
import { Text, TextLine } from '../../../components';
import { EHTMLTag, urls } from '../../../constants';
import { chatScreen, openAddress, openChat } from '../../../routing';
import { useAppDispatch, useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatType } from '../../../types';

/** Its highlighted words take the press. */
const Paragraph = ({ text, onPress }: { text: string; onPress?: () => void }) => (
  <TextLine.Html
    text={text}
    selectable={false}
    baseStyle={styles.text}
    containerTextStyle={styles.text}
    onPressMap={{ [EHTMLTag.HIGHLIGHTED]: onPress }}
  />
);

const Bullet = ({ children }: { children: ReactNode }) => (
  <View style={styles.bullet}>
    <Text aria-hidden style={styles.dot} text="⬤" />
    <View style={styles.bulletText}>{children}</View>
  </View>
);

export const ImportHelp = () => {
  const dispatch = useAppDispatch();
  const personaId = useAppSelector(select.appState.adminPostPindleUserId);

  const writeToTeam = () => {
    if (personaId) openChat(chatScreen[ChatType.GCDM](personaId));
  };
  const openFaq = () => dispatch(openAddress(urls.IMPORT_CALENDAR_FAQ));

  return (
    <View style={styles.help}>
      <TextLine.Html
        text="How do I find the <h>Google calendar</h> link/id?"
        selectable={false}
        baseStyle={Theme.fontsPresets.SemiBold}
      />
      <Paragraph
        text="You can always DM <h>Team Tandrel</h> the link to the webpage with your school/club calendar and we’ll import it for you!<br>"
        onPress={writeToTeam}
      />
      <Paragraph
        text="If you want to do it yourself, choose your own adventure (more details in our <h>import calendar FAQ</h>):<br>"
        onPress={openFaq}
      />
      <Bullet>
        <Paragraph text="If your school/club sent you an email with a link to their Google calendar ID, put it in above." />
      </Bullet>
      <Bullet>
        <Paragraph text="If your school/club embeds their Google calendar on a webpage, go to it on your computer (not available on mobile), tap the “+” icon at the bottom right, copy ID in the pop up and paste it in above." />
        <Image accessibilityLabel="" source={Images.GCal} contentFit="contain" style={styles.picture} />
      </Bullet>
      <Bullet>
        <Paragraph
          text="If you already subscribe to your school’s calendar, follow the instructions in our <h>import calendar FAQ</h>"
          onPress={openFaq}
        />
      </Bullet>
    </View>
  );
};

const styles = StyleSheet.create({
  help: { gap: Theme.spacing(0.75) },
  text: { fontSize: 13, lineHeight: 17 },
  bullet: { flexDirection: 'row', gap: Theme.spacing(1) },
  dot: { fontSize: 6, lineHeight: 17 },
  bulletText: { flex: 1 },
  picture: { width: 160, height: 32, marginTop: Theme.spacing(0.5) },
});
