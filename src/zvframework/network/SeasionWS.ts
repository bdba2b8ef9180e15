import { Emitter } from '@/engine/emitter';
import type { Connection } from '@/engine/platform/platform';

let instances = 0;

/**
 * JSON messages over a text connection. Each begins with a small head that tells the length of its body, because a body may arrive in several pieces.
 */
export class SeasionWS extends Emitter {
  readonly instanceId = ++instances;
  uuid = '';
  private buffer = '';
  private dataLength: number | null = null;

  constructor(connect: (session: SeasionWS) => Connection) {
    super();
    this.socket = connect(this);
  }
  private readonly socket: Connection;

  setUuid(uuid: string): void {
    this.uuid = uuid;
  }
  write(message: object): void {
    const body = JSON.stringify(message);
    this.socket.send(JSON.stringify({ dataLength: body.length }) + body);
  }
  close(): void {
    this.socket.close();
  }

  /** Called with each piece of text. An incomplete message waits for the next piece. */
  receive(text: string): void {
    this.buffer += text;
    if (this.dataLength === null) this.readHead();
    if (this.dataLength === null || this.buffer.length < this.dataLength) return;
    const body = this.buffer.slice(0, this.dataLength);
    this.buffer = this.buffer.slice(this.dataLength);
    this.dataLength = null;
    try {
      this.emit('data', JSON.parse(body));
    } catch (error) {
      console.error('ST_READ_DATA error:', error);
    }
  }
  private readHead(): void {
    const start = this.buffer.indexOf('{');
    const end = this.buffer.indexOf('}', start);
    if (start < 0 || end < 0) return;
    const head = this.buffer.slice(start, end + 1);
    this.buffer = this.buffer.slice(end + 1);
    try {
      this.dataLength = Number((JSON.parse(head) as { dataLength: number }).dataLength) || 0;
    } catch (error) {
      console.error('ST_READ_DATA error:', error);
    }
  }
}
