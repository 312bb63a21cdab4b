import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseButton, Dialog, Icons } from '../../../components';
import { Theme } from '../../../theme';

const { darkBrown, darkCream, white } = Theme.palette.color;

/** A photo can only be taken away. */
export const EventPhoto = ({ url, onRemove }: { url: string | null | undefined; onRemove: () => void }) => {
  const [isAsking, setIsAsking] = useState(false);

  return (
    <>
      {!!url && (
        <BaseButton.TouchableOpacity
          accessibilityLabel="Remove photo"
          onPress={() => setIsAsking(true)}
          style={styles.frame}
        >
          <Image source={{ uri: url }} accessibilityLabel="" style={styles.photo} />
          <View style={styles.badge}>
            <Icons.Close width={14} height={14} strokeWidth={3} stroke={white} />
          </View>
        </BaseButton.TouchableOpacity>
      )}
      <Dialog
        showDialog={isAsking}
        dismissDialog={() => setIsAsking(false)}
        title="Remove photo?"
        dialogueText="Are you sure you want to remove the photo that was added with the event? You won’t be able to add one back (fix coming!)"
        proceedButtonText="Confirm"
        cancelButtonText="Cancel"
        onProceed={() => {
          setIsAsking(false);
          onRemove();
        }}
      />
    </>
  );
};

const styles = StyleSheet.create({
  frame: { alignSelf: 'center' },
  photo: { width: 112, height: 112, borderRadius: 15, backgroundColor: darkCream },
  badge: {
    position: 'absolute',
    top: -6,
    right: -6,
    padding: 5,
    borderRadius: 12,
    backgroundColor: darkBrown,
  },
});
