const Environment = require('@react-native/jest-preset/jest/react-native-env.js');

/**
 * Runs a test file west of Greenwich, where midnight in UTC is still the day before. A test cannot
 * change the zone itself, as its `process.env` is a copy.
 */
module.exports = class PacificTime extends Environment {
  zone = process.env.TZ;

  async setup() {
    process.env.TZ = 'America/Los_Angeles';
    await super.setup();
  }

  async teardown() {
    if (this.zone === undefined) delete process.env.TZ;
    else process.env.TZ = this.zone;
    await super.teardown();
  }
};
