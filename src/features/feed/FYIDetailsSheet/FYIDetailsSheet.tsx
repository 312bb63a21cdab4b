import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { DetailSheet, ToolIcon } from '../../../components';
import { RouteConstants, type EActionSheetIds } from '../../../constants';
import { FYIDetailsSheetManager, type FyiSheetPayload, useDetailSheet, useFYIGuard } from '../../../routing';
import { getTimeRepresentation, hasPassed, isUnpublishedDraft, type ResolvedFyi } from '../../../store/model';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';
import { FlowingText } from '../FlowingText';
import { useScopeName } from '../useScopeName';
import { Credit } from './Credit';
import { FYIChatButton } from './FYIChatButton';
import { FYICreatorRow } from './FYICreatorRow';

const EditFyiLink = ({ fyi }: { fyi: ResolvedFyi }) => {
  const navigation = useNavigation();
  const edit = () => navigation.navigate(RouteConstants.private.COMMUNITY_FYI_FORM, { fyiId: fyi.id });

  return !hasPassed(fyi.endDatetime) && <DetailSheet.EditLink label="Edit FYI" onPress={edit} />;
};

export const FYIDetailsSheet = ({ id }: { id: EActionSheetIds }) => {
  const opening = useDetailSheet<FyiSheetPayload>(id);
  const fyiId = opening?.payload.fyiId;
  const { fyi } = useFYIGuard(fyiId, FYIDetailsSheetManager.hideAllDetailsSheets);
  const scopeName = useScopeName(fyi);
  if (!opening || !fyi) return null;

  const { descriptionV2: description, location, startDate, startTime, endDate, endTime } = fyi;
  const title = fyi.title ?? '';

  return (
    <DetailSheet.Panel
      opening={opening}
      label="FYI details"
      footer={!opening.payload.hideChatEntryPoint && !isUnpublishedDraft(fyi) && <FYIChatButton fyi={fyi} />}
    >
      <DetailSheet.Header
        left={<ToolIcon kind="fyi" />}
        title={<FlowingText text={title} linkTextEnabled baseStyle={styles.title} />}
        right={<EditFyiLink fyi={fyi} />}
      />
      <DetailSheet.TimeAndPlace
        time={getTimeRepresentation(fyi)}
        event={{ title, description, location, startDate, startTime, endDate, endTime }}
      />
      <View style={styles.credits}>
        <FYICreatorRow fyiId={fyi.id} />
        <Credit label="For community" name={TextUtil.upperFirst(scopeName)} isAtEnd />
      </View>
      {!!description && <DetailSheet.Description text={description} />}
    </DetailSheet.Panel>
  );
};

const styles = StyleSheet.create({
  title: { ...Theme.typography.header2, ...Theme.fontsPresets.Bold },
  credits: { flexDirection: 'row', justifyContent: 'space-between', gap: Theme.spacing(2) },
});
