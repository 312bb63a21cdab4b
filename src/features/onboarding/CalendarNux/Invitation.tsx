import { StyleSheet, View } from 'react-native';

import { Button, EPrimaryButtonType, Text, TextLine, Video } from '../../../components';
import { EHTMLTag } from '../../../constants';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';
import { Panel } from './Panel';

const videoSize = { width: 320, height: 180 };

const Pitch = ({ paragraphs }: { paragraphs: string[] }) => (
  <TextLine.Html
    text={paragraphs.join('\n\n')}
    selectable={false}
    containerTextStyle={styles.centred}
    styleMap={{ [EHTMLTag.HIGHLIGHTED]: styles.highlight }}
  />
);

const Note = ({ children }: { children: string }) => (
  <Text variant="smallMedium" color="lightBrown" style={styles.centred}>
    {children}
  </Text>
);

/** Only a class or team has a calendar to set up. */
export const GroupingInvitation = ({ isClub }: { isClub: boolean }) => (
  <Panel>
    <Pitch
      paragraphs={[
        '10 minutes of your time now, saves everyone many hours.',
        ` Tap on the <h>Community Switcher</h> above to setup a specific ${isClub ? 'class/team' : 'classroom'}`,
      ]}
    />
  </Panel>
);

export const Invitation = ({ communityName, onBegin }: { communityName: string; onBegin: () => unknown }) => {
  const uri = useAppSelector(select.appState.smartCalendarVideoUrl);
  const name = `<b>${TextUtil.escapeMarkup(communityName)}</b>`;

  return (
    <>
      <Panel>
        <Pitch
          paragraphs={[
            `Make the Tandrel smart calendar for ${name} the source-of-truth for everything happening in the ${name} community.`,
            `10 minutes of your time now saves every family in ${name} many hours.`,
            'Go on, be the hero!',
          ]}
        />
        <Button.Primary type={EPrimaryButtonType.FLAT} label="Let's go!" onPress={onBegin} />
        <Note>(And yes, your calendar app can subscribe to it)</Note>
      </Panel>
      {!!uri && (
        <View style={styles.explanation}>
          <Note>See how the smart calendar works</Note>
          <Video videoSource={{ uri }} videoDimensions={videoSize} videoStyle={styles.video} />
        </View>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  highlight: { color: Theme.palette.color.burntOrange },
  explanation: { alignItems: 'center', gap: Theme.spacing(1), marginBottom: Theme.spacing(2) },
  video: { borderRadius: 12 },
});
