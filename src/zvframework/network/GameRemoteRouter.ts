import { NetworkWS } from './NetworkWS';
import type { SeasionWS } from './SeasionWS';

interface RoutedMessage {
  route: string;
  data: unknown;
}

/** Connects the map editors to the tool server on the same machine, which stores their files. */
export class GameRemoteRouter {
  private static _instance: GameRemoteRouter | null = null;
  private static bLinking = false;
  private readonly routes = new Map<string, (data: unknown) => void>();

  private constructor(private readonly session: SeasionWS) {
    session.on('data', ({ route, data }: RoutedMessage) => this.routes.get(route)?.(data));
  }

  /** The open connection. If there is none, this returns null and begins to open one. */
  static get instance(): GameRemoteRouter | null {
    if (!GameRemoteRouter._instance) GameRemoteRouter.create();
    return GameRemoteRouter._instance;
  }
  static create(): void {
    if (GameRemoteRouter._instance || GameRemoteRouter.bLinking) return;
    GameRemoteRouter.bLinking = true;
    const session = NetworkWS.newSeasion('127.0.0.1', 8083);
    session.on('open', () => {
      GameRemoteRouter._instance = new GameRemoteRouter(session);
      GameRemoteRouter.bLinking = false;
    });
    const gone = () => {
      GameRemoteRouter._instance = null;
      GameRemoteRouter.bLinking = false;
    };
    // Without this an editor would write to a server that has gone.
    session.on('close', gone);
    session.on('error', () => {
      console.log('链接存档服务器失败!');
      gone();
    });
  }

  sendMsgToServer(message: RoutedMessage): void {
    this.session.write(message);
  }
  registerRouter(route: string, handler: (data: unknown) => void): void {
    if (route && handler) this.routes.set(route, handler);
  }
}
