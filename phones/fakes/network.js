/** React Native's own XMLHttpRequest and a real socket, both led to this run's development backend. */
const { DeviceEventEmitter: events, Platform } = require('react-native');

// By its path: under the phone's conditions the package's name gives a browser stub.
const Socket = require('../../node_modules/ws/index.js');
const { settings } = require('../../src/config/settings');

const [, addressedHost] = settings.developmentBackend.split('//');
const reach = url => url.replace(addressedHost, globalThis.backendHost);

let requestCount = 0;

jest.doMock('react-native/Libraries/Network/RCTNetworking', () => ({
  default: {
    addListener: (name, listener) => events.addListener(name, listener),
    abortRequest() {},
    async sendRequest(method, _name, url, headers, body, _type, _isIncremental, timeout, onStarted) {
      const id = ++requestCount;
      let failure = '';
      onStarted(id);

      try {
        const answer = await Promise.race([
          globalThis.nodeFetch(reach(url), { method, headers, body }),
          new Promise((_, reject) => timeout && setTimeout(reject, timeout, 'timeout')),
        ]);
        const text = await answer.text();
        events.emit('didReceiveNetworkResponse', [
          id,
          answer.status,
          Object.fromEntries(answer.headers),
          url,
        ]);
        events.emit('didReceiveNetworkData', [id, text]);
      } catch (error) {
        failure = String(error);
      }

      // Android names another class of time-outs as such than the one that ends a call.
      events.emit('didCompleteNetworkResponse', [
        id,
        failure,
        failure === 'timeout' && Platform.OS === 'ios',
      ]);
    },
  },
}));

globalThis.XMLHttpRequest = require('react-native/Libraries/Network/XMLHttpRequest').default;

globalThis.WebSocket = class extends Socket {
  constructor(url) {
    super(reach(url));
    // A phone's socket only closes; this one would also throw.
    this.on('error', () => {});
  }
};
