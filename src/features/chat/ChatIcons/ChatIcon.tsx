import { StyleSheet, View } from 'react-native';

import { Avatar, Icons, type IconName } from '../../../components';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { smallHexagonCroppedImage } from '../../../utils';

const { camel, flatOrange, lightBuff, lightOrange } = Theme.palette.color;

const fan = [lightOrange, flatOrange, camel];

type Props = {
  /** Of one hexagon. */
  width: number;
  /** Three coloured hexagons in place of the staff persona's photo. */
  multiAvatar?: boolean;
  /** Between the hexagons; below zero they overlap. */
  gap?: number;
  borderColor?: string;
  icon?: IconName;
};

const Fan = ({ width, gap = 0, borderColor = lightBuff, icon }: Props) => (
  <View style={styles.fan}>
    {fan.map((color, index) => (
      <Avatar
        key={color}
        overrideAndroidImplementation
        width={width}
        color={color}
        icon={icon && index === fan.length - 1 ? Icons[icon] : undefined}
        borderVisible
        borderWidth={Theme.spacing(0.33)}
        borderColor={borderColor}
        style={{ marginLeft: index > 0 ? gap : 0 }}
      />
    ))}
  </View>
);

const StaffPhoto = ({ width, icon }: Props) => {
  const staffId = useAppSelector(select.appState.adminPostPindleUserId);
  const staff = useParameterizedSelector(select.users.byId, staffId);
  const Sign = icon && Icons[icon];

  return (
    <View>
      <Avatar
        overrideAndroidImplementation
        width={width}
        photo={smallHexagonCroppedImage(staff?.profilePhotoUrl)}
      />
      {Sign && (
        <View style={[StyleSheet.absoluteFill, styles.center]}>
          <View style={[styles.shade, styles.center, { width: 0.64 * width, height: 0.64 * width }]}>
            <Sign width={0.46 * width} height={0.46 * width} />
          </View>
        </View>
      )}
    </View>
  );
};

/** The picture of a chat that is not about its members. */
export const ChatIcon = (props: Props) => (
  <View style={styles.container}>{props.multiAvatar ? <Fan {...props} /> : <StaffPhoto {...props} />}</View>
);

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  fan: { flexDirection: 'row' },
  center: { alignItems: 'center', justifyContent: 'center' },
  // White lines are lost on a face.
  shade: { borderRadius: 100, backgroundColor: Theme.palette.derivedColor.black(0.4) },
});
