import { StyleSheet, View } from 'react-native';

import { BaseButton, Icons, Text } from '../../../components';
import { SwapType } from '../../../constants';
import { useAppSelector } from '../../../store';
import {
  formatSlotLines,
  getCareSwapTitle,
  getSlotGroups,
  isCareToolInPast,
  type ResolvedCareTool,
} from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { KnownUser, SlotOption } from '../../../types';
import { CaptionedGroup } from '../CaptionedGroup';
import { cardLooks } from './cardLooks';
import { DetailsEditor } from './DetailsEditor';

const { buff, darkBrown, lightCamel, lightOrange, white } = Theme.palette.color;

/** A stored tool or a draft. */
type Tool = Pick<ResolvedCareTool, 'creator' | 'creatorFamilyMember' | 'details' | 'fulfilledBy'> & {
  slotOptions?: readonly SlotOption[];
};

/** What the post in the chat knows of its tool, also when the store no longer holds that. */
type Post = { creator?: KnownUser; isExpired?: boolean; fulfilledBy?: KnownUser };

type CareCardControls = {
  /** Wins over what the post says. */
  fulfilledBy?: KnownUser;
  onHeaderPressed?: () => void;
  /** Makes the details an editor. */
  onDetailsChanged?: (details: string) => void;
  /** Shows all of it, also when its times have passed while it was written. */
  isDraft?: boolean;
};

type Props = CareCardControls & { swapType: SwapType; tool?: Tool; post: Post };

const Terms = ({ swapType, tool, onDetailsChanged }: Props) => {
  const details = tool?.details ?? '';

  return (
    <>
      {getSlotGroups(swapType === SwapType.CARE_SWAP, tool?.slotOptions).map(({ title, slotOptions }) => (
        <CaptionedGroup key={title} title={title}>
          {formatSlotLines(slotOptions).map(line => (
            <Text key={line} variant="default" text={line} />
          ))}
        </CaptionedGroup>
      ))}
      {(!!details || onDetailsChanged) && (
        <CaptionedGroup title="Details">
          {onDetailsChanged ? (
            <DetailsEditor
              value={details}
              placeholder={cardLooks[swapType].placeholder}
              onChange={onDetailsChanged}
            />
          ) : (
            <Text ownDirection variant="default">
              {details}
            </Text>
          )}
        </CaptionedGroup>
      )}
    </>
  );
};

/** A care ask, offer or swap at a glance: open, accepted or expired. */
export const CareCard = (props: Props) => {
  const { swapType, tool, post, onHeaderPressed, isDraft } = props;
  const { isExpired } = post;
  const creator = post.creator ?? tool?.creator;
  const fulfilledBy = props.fulfilledBy ?? post.fulfilledBy;
  const selfId = useAppSelector(select.selfUser.id);
  const ownMemberId = useAppSelector(state => select.selfUser.signedInMember(state)?.id);
  const member = useAppSelector(state => select.people.members(state)[tool?.creatorFamilyMember ?? 0]);

  // By the tool: its post may still name a family that has called off, and nobody names one that is gone.
  const isAccepted = !!(tool ? tool.fulfilledBy : fulfilledBy);
  const hasLapsed = (tool ? isCareToolInPast(tool) : isExpired) && !isAccepted && !isDraft;
  const isOpenToSelf = !isAccepted || creator?.id === selfId || fulfilledBy?.id === selfId;
  const isPressable = !!onHeaderPressed && !hasLapsed && !isExpired && isOpenToSelf;
  const { label, icon } = cardLooks[swapType][hasLapsed ? 'expired' : 'active'];
  const Icon = Icons[icon];

  const bands = (
    <View style={styles.bands}>
      <View style={styles.header}>
        <Icon size={28} stroke={darkBrown} />
        <View style={styles.titles}>
          <Text variant="defaultBold" text={label} />
          <Text variant="smallMedium" numberOfLines={2}>
            {getCareSwapTitle(swapType, creator, selfId, !!member && member.id === ownMemberId, member)}
          </Text>
        </View>
        {isPressable && <Icons.CaretSmall size={18} color={lightOrange} />}
      </View>
      {!hasLapsed && (
        <View style={styles.content}>
          {isAccepted ? (
            <CaptionedGroup title="Accepted by">
              <Text variant="defaultEmphasized">
                {`🎉 ${fulfilledBy?.id === selfId ? 'You' : (fulfilledBy?.familyName ?? 'Another family')} 🙌`}
              </Text>
            </CaptionedGroup>
          ) : (
            <Terms {...props} />
          )}
        </View>
      )}
    </View>
  );

  return isPressable ? (
    <BaseButton.TouchableOpacity onPress={onHeaderPressed} activeOpacity={0.7} style={styles.raised}>
      {bands}
    </BaseButton.TouchableOpacity>
  ) : (
    bands
  );
};

type KindProps<Key extends string> = CareCardControls & {
  data: { extraData: Post & Partial<Record<Key, Tool>> };
};

export const CareAskCard = ({ data: { extraData }, ...controls }: KindProps<'request'>) => (
  <CareCard {...controls} swapType={SwapType.CARE_ASK} tool={extraData.request} post={extraData} />
);

export const CareOfferCard = ({ data: { extraData }, ...controls }: KindProps<'offer'>) => (
  <CareCard {...controls} swapType={SwapType.CARE_OFFER} tool={extraData.offer} post={extraData} />
);

export const CareSwapCard = ({ data: { extraData }, ...controls }: KindProps<'careSwap'>) => (
  <CareCard {...controls} swapType={SwapType.CARE_SWAP} tool={extraData.careSwap} post={extraData} />
);

const RADIUS = Theme.spacing(2);

const styles = StyleSheet.create({
  raised: { borderRadius: RADIUS, ...Theme.dropShadow.profileCard },
  bands: { overflow: 'hidden', borderWidth: 1, borderColor: lightCamel, borderRadius: RADIUS },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1.25),
    padding: Theme.spacing(1.5),
    backgroundColor: buff,
  },
  titles: { flex: 1 },
  content: { gap: Theme.spacing(1.5), padding: Theme.spacing(1.5), backgroundColor: white },
});
