/*
 * Bridges a platform WebSocket to a session: connection callbacks become session events, and
 * received text goes to the session's parser.
 */
import { platform } from '@/engine/platform/platform';
import { SeasionWS } from './SeasionWS';

export const NetworkWS = {
  /** Opens a session, which emits `open`, `close`, `error` and `data`. */
  newSeasion(host: string, port: number): SeasionWS {
    const url = `ws://${host}:${port}`;
    console.log('连接地址:', url);
    return new SeasionWS((session) =>
      platform.connect(url, {
        opened: () => session.emit('open'),
        received: (text) => session.receive(text),
        // A failed connection emits `error` without a `close`, so listeners must handle both.
        closed: (failed) => session.emit(failed ? 'error' : 'close'),
      }),
    );
  },
};
