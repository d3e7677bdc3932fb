const { createServer } = require("node:http");

const ReactNativeEnvironment = require("@react-native/jest-preset/jest/react-native-env.js");

const { shiftDate } = require("./shiftDate.ts");

/** Gives each test file an address for its platform, which the app's code finds as it loads. */
module.exports = class extends ReactNativeEnvironment {
  constructor(config, context) {
    super(config, context);
    shiftDate(this.global, config.projectConfig.fakeTimers.now - Date.now());
  }

  async setup() {
    await super.setup();
    require("tsx/cjs");
    const { credentialSettings } = require("../backend/credentials.ts");
    this.global.requireOutside = require;
    this.global.fetch = fetch; // Expo's own needs native code.
    this.server = createServer((request) => {
      if (this.server.listenerCount("request") === 1) request.destroy(); // No platform runs now.
    });
    this.server.maxRequestsPerSocket = 1; // A connection kept for later would not outlive its test.
    await new Promise((done) => this.server.listen(0, "127.0.0.1", done));
    this.global.platformServer = this.server;
    Object.assign(this.global.process.env, credentialSettings, {
      EXPO_PUBLIC_API_URL: `http://127.0.0.1:${this.server.address().port}`,
    });
  }

  async teardown() {
    this.server.close();
    this.server.closeAllConnections();
    await super.teardown();
  }
};
