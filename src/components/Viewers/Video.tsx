import { useVideoPlayer, VideoView, type VideoPlayer, type VideoPlayerStatus } from 'expo-video';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { AppConstants } from '../../constants';
import { logError } from '../../errors';
import { useAppDispatch } from '../../store';
import { Theme } from '../../theme';
import { EPhotoOrientation, getPhotoOrientation, type Size } from '../../utils';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { openNoEarlierFile } from './useFileOpener';

type Props = {
  videoSource: { uri: string };
  videoDimensions: Size;
  videoStyle?: StyleProp<ViewStyle>;
  handleLoad?: () => void;
  handleLoadError?: () => void;
  hidePlayButton?: boolean;
};

const bufferWhole = (player: VideoPlayer) => {
  player.bufferOptions = { preferredForwardBufferDuration: AppConstants.MAX_VIDEO_DURATION_MS / 1000 };
};

const rewind = (player: VideoPlayer) => {
  player.pause();
  player.currentTime = 0;
};

/** Stands still in its place, and plays on the full screen. */
export const Video = (props: Props) => {
  const { videoSource, videoDimensions, videoStyle, handleLoad, handleLoadError, hidePlayButton } = props;
  const dispatch = useAppDispatch();
  const player = useVideoPlayer(videoSource.uri, bufferWhole);
  const view = useRef<VideoView>(null);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [isFullScreen, setIsFullScreen] = useState(false);
  const isLandscape =
    getPhotoOrientation(videoDimensions.width, videoDimensions.height) === EPhotoOrientation.LANDSCAPE;

  const follow = useEffectEvent((status: VideoPlayerStatus) => {
    if (status === 'error') {
      setState('failed');
      handleLoadError?.();
    } else if (status === 'readyToPlay' && state === 'loading') {
      setState('loaded');
      handleLoad?.();
    }
  });

  useEffect(() => {
    const subscription = player.addListener('statusChange', ({ status }) => follow(status));
    // A phone begins to load with the player, and a local file may be there already.
    // eslint-disable-next-line react-hooks/set-state-in-effect -- catches up with the player
    follow(player.status);

    return () => subscription.remove();
  }, [player]);

  const play = () => {
    openNoEarlierFile();
    // Android holds the app's code still while its player covers the screen.
    player.play();
    view.current?.enterFullscreen().catch((error: unknown) => {
      rewind(player);
      return dispatch(logError(error));
    });
  };

  return (
    <View style={[styles.box, videoStyle, videoDimensions]}>
      <VideoView
        ref={view}
        player={player}
        // Android shows them at once, under the play button, and has its own on the full screen.
        nativeControls={Platform.OS !== 'android'}
        contentFit={isLandscape || isFullScreen ? 'contain' : 'cover'}
        // Android's default surface takes no round corners, and does not follow an inverted list.
        surfaceType="textureView"
        playsInline
        onFullscreenEnter={() => {
          setIsFullScreen(true);
          player.play();
        }}
        onFullscreenExit={() => {
          setIsFullScreen(false);
          rewind(player);
        }}
        style={videoDimensions}
      />
      {state === 'loaded' && !hidePlayButton && (
        <View style={styles.playLayer}>
          <BaseButton.TouchableOpacity accessibilityLabel="Play video" onPress={play} style={styles.play}>
            <View style={styles.triangle}>
              <Icons.Triangle width={40} height={40} />
            </View>
          </BaseButton.TouchableOpacity>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { overflow: 'hidden', backgroundColor: Theme.palette.color.black },
  playLayer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.palette.derivedColor.black(0.3),
  },
  play: { padding: 20 },
  triangle: { transform: [{ rotate: '90deg' }] },
});
