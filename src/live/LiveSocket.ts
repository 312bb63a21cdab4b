import { KeychainService } from '../services';

const RETRY_INTERVAL_MS = 65_000;
const NORMAL_CLOSE = 1000;

type Listener = {
  /** The backend has answered the handshake. */
  onAnswer(): void;
  /** From now until the next answer, no events come. */
  onSilence(): void;
  onEvent(event: object): void;
  onError(error: unknown): void;
};

const parse = (text: unknown): unknown => {
  try {
    return JSON.parse(String(text));
  } catch {
    return undefined;
  }
};

/** One user's websocket: says who it is, and comes back after a loss until it is ended. */
export class LiveSocket {
  /** By us or, with a normal close, by the backend. */
  hasEnded = false;
  /** Answered or not; there is never a second one. */
  private socket?: WebSocket;
  private isAnswered = false;
  /** The pause after an attempt to reconnect; while it runs, no other begins. */
  private retrying?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly address: string,
    private readonly listener: Listener,
  ) {}

  /** Resolves once the socket exists, or its failure is being dealt with. */
  async open() {
    try {
      const token = await KeychainService.getAccessToken();
      if (this.hasEnded) return;
      // An earlier attempt may still be waiting for its answer.
      this.release()?.close(NORMAL_CLOSE);

      const socket = new WebSocket(this.address);
      this.socket = socket;
      socket.onopen = () => socket.send(JSON.stringify({ token }));
      socket.onmessage = ({ data }) => this.receive(parse(data));
      socket.onclose = ({ code }) => {
        console.debug('CLOSED SOCKET');
        this.release();
        this.hasEnded = code === NORMAL_CLOSE;
        if (this.hasEnded) return;
        console.debug('ENTERING RETRY LOOP');
        this.reconnect();
      };
    } catch (error) {
      this.listener.onError(error);
      this.reconnect();
    }
  }

  /** For when the phone may have lost the socket without being told, or the pause has lost its reason. */
  renew() {
    this.drop();
    this.reconnect();
  }

  end() {
    this.hasEnded = true;
    this.drop();
  }

  private receive(message: unknown) {
    if (typeof message !== 'object' || message === null) return;

    if ('authenticated' in message && message.authenticated) {
      this.isAnswered = true;
      this.listener.onAnswer();
    } else {
      this.listener.onEvent(message);
    }
  }

  private reconnect() {
    if (this.hasEnded || this.isAnswered || this.retrying) return;

    console.debug('RETRYING');
    this.retrying = setTimeout(() => {
      this.retrying = undefined;
      this.reconnect();
    }, RETRY_INTERVAL_MS);
    this.open().catch(this.listener.onError);
  }

  private drop() {
    clearTimeout(this.retrying);
    this.retrying = undefined;
    this.release()?.close(NORMAL_CLOSE);
  }

  /** Stops listening to the socket, and hands it out. */
  private release() {
    const { socket } = this;
    if (socket) socket.onopen = socket.onmessage = socket.onclose = null;
    this.socket = undefined;
    this.isAnswered = false;
    this.listener.onSilence();

    return socket;
  }
}
