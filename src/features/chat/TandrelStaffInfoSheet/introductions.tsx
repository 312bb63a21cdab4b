import { StyleSheet, View } from 'react-native';

import { Avatar, CloseButton, Icons, NUXBullets, Text, TextLine, type NUXBullet } from '../../../components';
import { urls } from '../../../constants';
import { Theme } from '../../../theme';
import { smallHexagonCroppedImage, TextUtil } from '../../../utils';

const { lightOrange } = Theme.palette.color;
const ICON_SIZE = Theme.spacing(3);

type IntroProps = { name: string; onClose: () => void };

const Title = ({ text, onClose }: { text: string; onClose: () => void }) => (
  <View style={styles.title}>
    <View style={styles.side} />
    <Text variant="header2" accessibilityRole="header" style={styles.heading}>
      {text}
    </Text>
    <CloseButton onPress={onClose} style={styles.side} />
  </View>
);

const feedbackBullet: NUXBullet = [
  <Icons.Feedback key="icon" width={ICON_SIZE} height={ICON_SIZE} stroke={lightOrange} />,
  '<b>Give help and get your feedback.</b>\nNeed support? Got a feature request?  We love hearing from you about anything, big or small!',
];

const personaBullets: NUXBullet[] = [
  feedbackBullet,
  ['💡', '<b>Share tips</b> for how to use Tandrel to build a supportive parent community.'],
];

const assistantBullets: NUXBullet[] = [
  [
    '📆',
    '<b>Adding dates from emails to your calendar:</b> I extract dates and deadlines from forwarded school/club emails, and add them to your Tandrel Calendar.',
  ],
  ['🛠️', '<b>I’m just getting started.</b> I’ll be offering more help soon!'],
];

const staffBullets: NUXBullet[] = [
  [
    '🎪',
    '<b>Share tips</b> for local, family-friendly activities and parenting insights.\n<m>(These posts are never sponsored.)</m>',
  ],
  feedbackBullet,
];

/** The persona behind which founders and team members take turns. */
export const PersonaIntro = ({ name, onClose }: IntroProps) => {
  const literalName = TextUtil.escapeMarkup(name);

  return (
    <>
      <Title text={`What is ${name}?`} onClose={onClose} />
      <TextLine.Html
        text={`${literalName} is a real person! Our founders and team members take turns as ${literalName} to:\n`}
      />
      <NUXBullets bullets={personaBullets} />
    </>
  );
};

/** The assistant that reads a community's e-mails. */
export const AssistantIntro = ({ name, onClose }: IntroProps) => (
  <>
    <Title text={`Who is ${name}?`} onClose={onClose} />
    <TextLine.Html text={'I’m your community’s AI assistant. I save parents time by:\n'} />
    <NUXBullets bullets={assistantBullets} />
    <TextLine.Html text={`Learn more here: ${urls.AI_BUDDY_FAQ}`} linkTextEnabled shouldNotClipLink />
  </>
);

/** Somebody of the community team, who posts under their own name. */
export const StaffMemberIntro = ({ name, photo, onClose }: IntroProps & { photo?: string | null }) => {
  const literalName = TextUtil.escapeMarkup(name);

  return (
    <>
      <Title text={`Who is ${name}?`} onClose={onClose} />
      <View style={styles.introduction}>
        <Avatar width={Theme.spacing(9)} photo={smallHexagonCroppedImage(photo)} />
        <View style={styles.words}>
          <TextLine.Html
            text={`${literalName} is a parent of two from Oakland and part of the Tandrel community team, here to:\n`}
          />
        </View>
      </View>
      <NUXBullets bullets={staffBullets} />
      <TextLine.Html
        text={`(${literalName} can see your community’s general location, but nothing else from your account.)`}
      />
    </>
  );
};

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { width: ICON_SIZE, height: ICON_SIZE },
  heading: { flex: 1, textAlign: 'center' },
  introduction: { flexDirection: 'row', gap: Theme.spacing(1.5) },
  words: { flex: 1 },
});
