const { loadProjectEnv } = require('@expo/env');

// Gradle and CocoaPods read this file too, and neither knows `.env.local`.
loadProjectEnv(__dirname, { silent: true });

const isLinked = Boolean(process.env.TANDREL_ATTRIBUTION_KEY);

module.exports = {
  dependencies: {
    // Once linked it starts with the app, also without a key.
    'react-native-branch': isLinked ? {} : { platforms: { android: null, ios: null } },
  },
};
