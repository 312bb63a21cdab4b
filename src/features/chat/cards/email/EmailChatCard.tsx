import dayjs from 'dayjs';
import { useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { BaseButton, DocumentViewer, Text, useOpenOverlay } from '../../../../components';
import { NewsletterContentType } from '../../../../constants';
import type { PdfViewHandle } from '../../../../platform/pdfView';
import { useParameterizedSelector } from '../../../../store';
import type { EmailItem } from '../../../../store/model';
import { select } from '../../../../store/selectors';
import { Theme } from '../../../../theme';
import type { EmailContent, EmailData } from '../../../../types';
import { outOfReach } from '../../../../utils';
import { Tag } from '../../../feed';
import { EmailAttachments } from './EmailAttachments';
import { EmailCarousel } from './EmailCarousel';
import { getEmailParts, getStatusText } from './emailParts';
import { EmailReviewControls } from './EmailReviewControls';

const { lightBuff, lightCamel, vibrantBrown, white } = Theme.palette.color;

const StatusTag = ({ email }: { email: EmailData }) => (
  <Tag
    text={getStatusText(email)}
    style={{ backgroundColor: email.isFullyReviewed ? lightBuff : vibrantBrown }}
    textStyle={!email.isFullyReviewed && { color: white }}
  />
);

const BodyPreview = ({ body: { contentType, fileUrl } }: { body: EmailContent }) => {
  const pdf = useRef<PdfViewHandle>(null);

  return (
    <View {...outOfReach} pointerEvents="none" style={styles.preview}>
      <DocumentViewer
        fileType={contentType === NewsletterContentType.RAW_EMAIL_BODY ? 'html' : 'application/pdf'}
        source={{ uri: fileUrl, cache: true }}
        cacheEnabled
        pdfRef={pdf}
        singlePage
        fitPolicy={0}
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={false}
        onLoadComplete={Platform.OS === 'ios' ? () => pdf.current?.setPage(1) : undefined}
        style={styles.document}
      />
    </View>
  );
};

/** A forwarded e-mail to read; in the review channel also to publish or discard. */
export const EmailChatCard = ({ data: { chatId, email: emailId, emailData } }: { data: EmailItem }) => {
  const openOverlay = useOpenOverlay();
  const isReviewChannel = useParameterizedSelector(select.groupChats.isReviewChannel, chatId);
  const email = emailData ?? {};
  const { subject = '', fromEmail = '', createdTs } = email;
  const { body, attachments, pages } = getEmailParts(email);
  const isInReview = isReviewChannel && !email.isFullyReviewed;

  const openAt = (firstPage: number) => openOverlay(EmailCarousel, { label: subject, pages, firstPage });

  return (
    <View role="group" aria-label={subject} style={styles.card}>
      {/* Beneath the content and not around it: a screen reader reaches no button within a button. */}
      <BaseButton.Pressable
        accessibilityLabel={`Read ${subject}`}
        disabled={pages.length === 0}
        onPress={() => openAt(0)}
        style={StyleSheet.absoluteFill}
      />
      <View pointerEvents="none" style={styles.head}>
        {isReviewChannel && <StatusTag email={email} />}
        <Text ownDirection variant="defaultBold" numberOfLines={2} text={subject} />
        <Text variant="smallMedium" color="lightBrown" numberOfLines={1} text={fromEmail} />
        {!!createdTs && (
          <Text
            variant="smallMedium"
            color="lightBrown"
            text={dayjs(createdTs).format('MMMM DD [at] h:mma')}
          />
        )}
      </View>
      {body && <BodyPreview body={body} />}
      {(attachments.length > 0 || isInReview) && (
        <View pointerEvents="box-none" style={styles.foot}>
          {attachments.length > 0 && (
            <EmailAttachments attachments={attachments} onPress={() => openAt(body ? 1 : 0)} />
          )}
          {isInReview && !!chatId && !!emailId && (
            <EmailReviewControls chatId={chatId} emailId={emailId} email={email} />
          )}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    marginHorizontal: Theme.spacing(2.5),
    marginVertical: Theme.spacing(1),
    borderWidth: 1,
    borderColor: lightCamel,
    borderRadius: Theme.spacing(2),
    overflow: 'hidden',
    backgroundColor: white,
  },
  head: { gap: Theme.spacing(0.5), padding: Theme.spacing(1.5) },
  preview: { height: 160, borderTopWidth: 1, borderColor: lightCamel },
  document: { flex: 1, backgroundColor: white },
  // In large type its two halves have no room beside each other.
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: Theme.spacing(1),
    padding: Theme.spacing(1.5),
    borderTopWidth: 1,
    borderColor: lightCamel,
  },
});
