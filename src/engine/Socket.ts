import { Emitter } from './Emitter.ts';
import { warnOnce } from './report.ts';

export interface SocketEvents {
  open: Socket;
  /** Holds whatever part of the stream has arrived. */
  message: Uint8Array;
  close: Socket;
  /** A `close` follows. */
  error: Socket;
}

/** `WebSocket.OPEN`, which unit tests lack. */
const OPEN = 1;

/** A connection that throws nothing into the game, and is silent once the game has closed it. */
export class Socket extends Emitter<SocketEvents> {
  dial = (address: string): WebSocket => new WebSocket(address);
  #line: WebSocket | undefined;
  /** Grows with every connection; what an earlier one still reports is not passed on. */
  #call = 0;

  get connected(): boolean {
    return this.#line?.readyState === OPEN;
  }

  /** Closes an earlier connection first. */
  connect(address: string): void {
    this.close();
    const call = this.#call;
    const raise = <K extends keyof SocketEvents>(type: K, event: SocketEvents[K]) => {
      if (call === this.#call) this.emit(type, event);
    };
    try {
      const line = this.dial(address);
      line.binaryType = 'arraybuffer';
      line.onopen = () => raise('open', this);
      line.onmessage = ({ data }) => raise('message', toBytes(data));
      line.onerror = () => raise('error', this);
      line.onclose = () => raise('close', this);
      this.#line = line;
    } catch (error) {
      // An address that the browser refuses fails like one where nobody answers.
      warnOnce(`No connection to ${address}: ${error}`);
      queueMicrotask(() => {
        raise('error', this);
        raise('close', this);
      });
    }
  }

  /** Without a connection, the bytes are dropped. */
  send(bytes: Uint8Array<ArrayBuffer>): void {
    if (this.connected) this.#line?.send(bytes);
  }

  close(): void {
    this.#call++;
    this.#line?.close();
    this.#line = undefined;
  }
}

const toBytes = (data: ArrayBuffer | string): Uint8Array =>
  typeof data === 'string' ? new TextEncoder().encode(data) : new Uint8Array(data);
