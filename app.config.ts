import type { ConfigContext, ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
  withAppBuildGradle,
  withGradleProperties,
  withMainActivity,
  withPodfile,
  withSettingsGradle,
} from 'expo/config-plugins';

import type { AppEnvironment } from './src/platform/appInfo/contract';
import type { BuildChoices } from './src/platform/buildChoices';

const environments: AppEnvironment[] = ['development', 'staging', 'production'];

/**
 * On a phone in dark mode Android would draw its own parts dark, such as the list behind a time,
 * and our black text on them: `userInterfaceStyle` reaches only iOS.
 */
const withLightAndroid: ConfigPlugin = config =>
  withAndroidStyles(config, build => {
    const theme = build.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');

    if (!theme) {
      throw new Error('The Android project has no AppTheme that could be made light.');
    }

    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';

    return build;
  });

const ACTIVITY_START = 'super.onCreate(null)';

/**
 * Android starts an app that it has ended with the intent that once opened it. Its link or
 * notification was followed then, and must neither be followed again nor hide a new one.
 */
const withoutOldIntent: ConfigPlugin = config =>
  withMainActivity(config, build => {
    const { contents } = build.modResults;

    if (!contents.includes(ACTIVITY_START)) {
      throw new Error('The Android project has no start of its activity that could drop an old intent.');
    }

    build.modResults.contents = contents.replace(
      ACTIVITY_START,
      `if (savedInstanceState != null) intent = android.content.Intent()\n    ${ACTIVITY_START}`,
    );

    return build;
  });

/** React Native draws another font size by itself. Unasked, Android starts the activity anew for it. */
const withFontSizeChanges: ConfigPlugin = config =>
  withAndroidManifest(config, build => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(build.modResults);
    const changes = new Set(activity['android:configChanges']?.split('|')).add('fontScale');
    activity['android:configChanges'] = [...changes].join('|');

    return build;
  });

/**
 * A release build checks the code of all native libraries. With this many, that is known to break
 * off at the limit which the generated project sets for loaded classes, 512 MB.
 */
const withRoomForClasses: ConfigPlugin = config =>
  withGradleProperties(config, build => {
    const memory = build.modResults.find(
      item => item.type === 'property' && item.key === 'org.gradle.jvmargs',
    );

    if (memory?.type !== 'property') {
      throw new Error('The Android project has no memory settings for Gradle that could be raised.');
    }

    memory.value = memory.value.replace(/MaxMetaspaceSize=\w+/, 'MaxMetaspaceSize=1536m');

    return build;
  });

const SIGNING = "apply from: '../../scripts/signing.gradle'";

/** The generated project signs a release with the debug key, which stores refuse. */
const withSigning: ConfigPlugin = config =>
  withAppBuildGradle(config, build => {
    const { contents } = build.modResults;

    if (!contents.includes(SIGNING)) {
      build.modResults.contents = `${contents}\n${SIGNING}\n`;
    }

    return build;
  });

const ATTRIBUTION = '@config-plugins/react-native-branch';

/** The service would tell of the link that starts the app before anybody listens. */
const patience = { name: 'branch.json', text: JSON.stringify({ deferInitForPluginRuntime: true }) };

const attributionPlugins = (apiKey: string): NonNullable<ExpoConfig['plugins']> => [
  [ATTRIBUTION, { apiKey }],
  ['./scripts/withAppFile', patience],
];

const replaceLine = (text: string, line: RegExp, replacement: string) => {
  if (!line.test(text)) {
    throw new Error(`A generated project has no line ${line} that could be replaced.`);
  }

  return text.replace(line, replacement);
};

/** Expo links the native half of that plugin by itself, and it does not build without the library. */
const withoutAttribution: ConfigPlugin = config =>
  withPodfile(
    withSettingsGradle(config, build => {
      build.modResults.contents = replaceLine(
        build.modResults.contents,
        /^(expoAutolinking\.exclude = .*\n)?expoAutolinking\.useExpoModules\(\)/m,
        `expoAutolinking.exclude = ['${ATTRIBUTION}']\nexpoAutolinking.useExpoModules()`,
      );

      return build;
    }),
    build => {
      build.modResults.contents = replaceLine(
        build.modResults.contents,
        /use_expo_modules!.*/,
        `use_expo_modules!(exclude: ['${ATTRIBUTION}'])`,
      );

      return build;
    },
  );

/** `app.json`, completed by what one build chooses in its environment variables. */
export default ({ config }: ConfigContext): ExpoConfig => {
  const environment = environments.find(name => name === (process.env.TANDREL_ENVIRONMENT || 'development'));
  const attributionKey = process.env.TANDREL_ATTRIBUTION_KEY || undefined;
  const googleServicesFile = process.env.TANDREL_GOOGLE_SERVICES_FILE || undefined;

  if (!environment) {
    throw new Error(`TANDREL_ENVIRONMENT must be one of ${environments.join(', ')}.`);
  }

  const completed: ExpoConfig = {
    ...(config as ExpoConfig),
    android: { ...config.android, googleServicesFile },
    ios: { ...config.ios, appleTeamId: process.env.TANDREL_APPLE_TEAM || undefined },
    plugins: [...(config.plugins ?? []), ...(attributionKey ? attributionPlugins(attributionKey) : [])],
    extra: {
      environment,
      hasAttributionKey: !!attributionKey,
      hasGoogleServices: !!googleServicesFile,
    } satisfies BuildChoices,
  };

  const linked = attributionKey ? completed : withoutAttribution(completed);

  return withSigning(withRoomForClasses(withFontSizeChanges(withoutOldIntent(withLightAndroid(linked)))));
};
