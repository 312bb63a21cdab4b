import { StyleSheet, View } from 'react-native';

import { Button, copyText, EPrimaryButtonType, Layout, Text, TextLine } from '../../../components';
import { EDirectoryType, EHTMLTag, urls } from '../../../constants';
import { useAppDispatch, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { Directory } from '../../../types';
import { TextUtil } from '../../../utils';

const link = (url: string, text: string) => `<a href="${TextUtil.escapeMarkup(url)}">${text}</a>`;

const getSteps = (community: Directory | undefined, communityName: string) => {
  const kind = community?.directoryType === EDirectoryType.TEAM ? 'Club' : 'School';
  const name = TextUtil.escapeMarkup(communityName);

  return [
    `<b>Forward your ${kind} emails to</b> Quillet. ${link(urls.LEARN_HOW_TO_FORWARD_EMAILS, 'Set up auto-forwarding to never add another date again.')}`,
    '<b>Quillet automatically extracts dates</b> into this chat as drafts.',
    [
      'You, the Quillet Buddy, <b>review and publish the drafts</b> to add them to your shared Tandrel Calendar.',
      `Quillet posts the email and a summary of published dates to the “📥 Emails & dates 📆” chat, so everyone in ${name} can follow along. You need to publish (or discard) every date for Quillet to post the email.`,
      'Did the wrong email get forwarded?\nDelete it by tapping the trash icon.',
    ].join('\n\n'),
  ];
};

type Props = { community: Directory | undefined; onChangeRole: () => void };

/** Ends the settings of a review channel. */
export const QuilletInstructions = ({ community, onChangeRole }: Props) => {
  const dispatch = useAppDispatch();
  const communityName = useParameterizedSelector(select.selfUser.communityName, community);
  const address = community?.newsletterEmailAlias;

  return (
    <View style={styles.instructions}>
      <Button.Primary
        type={EPrimaryButtonType.FLAT}
        label="Copy Quillet email"
        disabled={!address}
        onPress={() => address && dispatch(copyText(address))}
      />
      <TextLine.Html text="<b>How Quillet, Tandrel’s AI assistant, works:</b>" />
      {getSteps(community, communityName).map((step, index) => (
        <Layout.Row key={index}>
          <Text weight="Bold" style={styles.number}>{`${index + 1}.`}</Text>
          <TextLine.Html text={step} containerTextStyle={styles.step} />
        </Layout.Row>
      ))}
      <TextLine.Html text={`See how it works in ${link(urls.AI_ASSISTANT_VIDEO, 'this video.')}`} />
      <TextLine.Html
        text="If you no longer want to be a Quillet buddy, <h>tap here to change your role.</h>"
        onPressMap={{ [EHTMLTag.HIGHLIGHTED]: onChangeRole }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  instructions: { gap: Theme.spacing(2), paddingTop: Theme.spacing(1) },
  number: { minWidth: Theme.spacing(3), fontSize: Theme.spacing(2) },
  step: { flex: 1 },
});
