import { getAccessToken } from "@/core/api/ApiClient";

const ping = JSON.stringify({ action: "PING" });

interface Plan {
  channel: string;
  /** Holds the access token: never log what it returns. */
  getAddress(access: { channel: string; token: string }): string;
  /** The signed-in person's, when absent. */
  token?: string;
  /** Milliseconds from one sign of life to the next. */
  keepAlivePeriod: number;
  /** Milliseconds until a dropped socket is opened again. Without it, it stays closed. */
  nextDelay?(): number;
  onConnecting?(): void;
  onOpen?(): void;
  onClose?(): void;
  onMessage(message: MessageEvent<string>): void;
}

/** Listens to a channel until it is released, under all hooks that do. */
export function keepChannel({ channel, getAddress, token, keepAlivePeriod, ...plan }: Plan) {
  let socket: WebSocket | undefined;
  let isReleased = false;
  let keepAlive: ReturnType<typeof setInterval>;
  let reconnection: ReturnType<typeof setTimeout>;

  const send = (text: string) => {
    if (socket?.readyState === WebSocket.OPEN) socket.send(text);
  };

  async function connect() {
    plan.onConnecting?.();
    const address = getAddress({ channel, token: token || (await getAccessToken()) });
    if (isReleased) return;
    socket = new WebSocket(address);
    socket.onopen = () => {
      if (isReleased) return;
      keepAlive = setInterval(() => send(ping), keepAlivePeriod);
      plan.onOpen?.();
    };
    socket.onmessage = (message: MessageEvent<string>) => {
      if (!isReleased) plan.onMessage(message);
    };
    socket.onclose = () => {
      clearInterval(keepAlive);
      if (isReleased) return;
      plan.onClose?.();
      if (plan.nextDelay) reconnection = setTimeout(start, plan.nextDelay());
    };
  }

  // Without a token there is nothing to wait for: nobody is signed in.
  const start = () => void connect().catch(() => {});
  start();

  return {
    getSocket: () => socket,
    send,
    release() {
      isReleased = true;
      clearTimeout(reconnection);
      clearInterval(keepAlive);
      socket?.close();
    },
  };
}
