import { useState } from 'react';

import { settings } from '../../../config/settings';
import { createOnce } from '../../../services';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { FEEDBACK_TYPE, FeedbackAction, UserAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import type { BranchParams } from '../../../store/slices';
import { Sketch, TextUtil } from '../../../utils';
import { Action } from '../ProfileStack/Action';
import { SetUpCard } from '../ProfileStack/SetUpCard';
import { Paragraph } from '../ProfileStack/texts';

const sketch = new Sketch();

const title = "I'm joining community";

const whereToLook =
  'Check your email or text for an invite to Tandrel and <b>tap on the link</b> to join.\n\n' +
  `If you can't find it, email us at\u00a0${settings.supportEmail}`;

const invitedName = ({ directory_name: name, directory_root_name: root }: BranchParams) =>
  TextUtil.escapeMarkup(root ? `${name} (${root})` : `${name}`);

/** The latest link that named a community; a later one that names none takes nothing away. */
const useInvite = () => {
  const link = useAppSelector(select.appState.branchParams);
  const [invite, setInvite] = useState<BranchParams>();
  if (link?.directory_name && link !== invite) setInvite(link);

  return invite;
};

export const JoiningCard = () => {
  const dispatch = useAppDispatch();
  const { save, saveUnderSpinner } = useSaving();
  const invite = useInvite();
  const [helpRequest, setHelpRequest] = useState<'sending' | 'sent'>();

  const accept = (link: BranchParams) =>
    saveUnderSpinner(async () => {
      const community = await dispatch(UserAction.addExistingUserToDirectoryViaBranchParams(link));
      // The screen waits for one to go on, and the action lets its own refresh fail.
      if (!community) await dispatch(UserAction.fetchMyUserInfo());
    });

  const askForHelp = async () => {
    if (helpRequest) return;
    setHelpRequest('sending');
    const request = createOnce(sketch, 'Unable to join community', {
      create: (text, key) =>
        dispatch(FeedbackAction.sendFeedback(text, FEEDBACK_TYPE.JOIN_EXISTING_COMMUNITY, key)),
    });
    const isSent = await save(() => request);
    if (isSent) sketch.end();
    setHelpRequest(isSent ? 'sent' : undefined);
  };

  if (invite) {
    return (
      <Action
        title={title}
        description={<Paragraph text={`You’ve been invited to join <h>${invitedName(invite)}</h>`} />}
        action="Accept community invite"
        actionCallback={() => accept(invite)}
      />
    );
  }

  return helpRequest === 'sent' ? (
    <SetUpCard title={title}>
      <Paragraph text={whereToLook} linkTextEnabled />
    </SetUpCard>
  ) : (
    <Action
      title={title}
      description={
        <Paragraph text="If someone invited you to Tandrel, you need to <b>tap on the invite link</b>." />
      }
      action="Join existing community"
      actionCallback={askForHelp}
    />
  );
};
