import { TextLine } from '../../../components';
import type { ScreenItem } from '../../../store/model';
import { DescriptionFrame } from '../cards';

/** What a community's chat is for; stands above its first post. */
export const ChatIntroBox = ({ data }: { data: ScreenItem }) => (
  <DescriptionFrame>
    <TextLine.Html text={String(data.extraData?.intro ?? '')} linkTextEnabled />
  </DescriptionFrame>
);
