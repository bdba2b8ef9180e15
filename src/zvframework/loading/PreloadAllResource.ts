import { ASSET, type AssetKind, assets, type LoadDone } from '@/engine/assets';
import { engine, FRAME } from '@/engine/engine';
import { platform } from '@/engine/platform/platform';
import { game } from '../game';
import { Timer } from '../Timer';
import { TaskMgr } from './TaskMgr';

interface Loaded {
  url: string;
  type: AssetKind;
}

/** Storage key that is set if the next start should record which assets it loads. */
const SWITCH = 'b_record_res';
const CHUNKS = 50;
const LIST = 'cfg/res_log';
/** Seconds for which the start of the game waits for the host. */
const HOST_TIMEOUT = 2;

/**
 * Records which assets a run loads, and loads such a list in advance. Testers who have asked for their buttons press Ctrl + P to begin, and again
 * after the run to get the list. Saved as `content/res_log.json`, it becomes part of the next build.
 */
export class PreloadAllResource {
  static resList: Loaded[] = [];
  private static urlSet = new Set<string>();
  static bPreloaded = false;
  private static recording = false;
  private static plainLoad: typeof assets.load | null = null;

  /** Called after the first scene. Begins to record if a tester has asked for it. */
  static init(): void {
    if (platform.storage.get(SWITCH) === null || PreloadAllResource.recording) return;
    PreloadAllResource.recording = true;
    PreloadAllResource.resList = [];
    PreloadAllResource.urlSet = new Set();
    const known = new Set<number>(Object.values(ASSET));
    PreloadAllResource.wrap((path, kind) => {
      if (!known.has(kind)) console.warn('未知资源类型:', kind);
      else if (!PreloadAllResource.urlSet.has(path)) PreloadAllResource.resList.push({ url: path, type: kind });
      PreloadAllResource.urlSet.add(path);
    });
    platform.alert('已启动资源记录!');
  }

  static openRecorder(): void {
    platform.storage.set(SWITCH, '1');
    platform.alert('刷新浏览器后开始记录资源!');
  }

  static saveRecord(): void {
    platform.storage.remove(SWITCH);
    PreloadAllResource.recording = false;
    if (PreloadAllResource.plainLoad) assets.load = PreloadAllResource.plainLoad;
    if (PreloadAllResource.resList.length === 0) {
      platform.alert('没有记录任何资源.');
      return;
    }
    const list = { res_log: PreloadAllResource.resList, export_date: new Date(platform.now()).toLocaleString() };
    platform.offerFile('res_log.json', JSON.stringify(list, null, 2));
    console.log('---> 保存资源情况.');
    platform.alert('开始下载!');
  }

  static registerKey(): void {
    let control = false;
    engine.offTarget(PreloadAllResource);
    const down = (key: string) => {
      if (key === 'control') control = true;
      else if (key === 'p' && control) {
        if (platform.storage.get(SWITCH) !== null) PreloadAllResource.saveRecord();
        // Only for testers, because for players Ctrl + P prints the page.
        else if (game.mgrDebug.hasTesterButtons()) PreloadAllResource.openRecorder();
      }
    };
    const up = () => {
      control = false;
    };
    engine.on(FRAME.keyDown, down, PreloadAllResource);
    engine.on(FRAME.keyUp, up, PreloadAllResource);
  }

  /** Returns 0 to load nothing in advance, 1 to load the list, 2 to fill only the browser's own cache. */
  static getPreloadCop(): number {
    return game.mgrCop.getNumberValue('i_preload_res');
  }
  static isPreloadSoundCopEnable(): boolean {
    return game.mgrCop.getBooleanValue('i_preload_sound');
  }

  /** Loads the list once in a run; a second call has nothing to wait for. */
  static preLoadRes(callback: () => void): void {
    if (PreloadAllResource.bPreloaded) {
      callback();
      return;
    }
    PreloadAllResource.bPreloaded = true;
    PreloadAllResource.registerKey();
    let list: Loaded[] = [];
    const queue = new TaskMgr('PreloadAllResource');
    queue.addCall((finish) => PreloadAllResource.askHost(finish), 'host');
    queue.addCall((finish) => {
      PreloadAllResource.readList((found) => {
        list = found;
        finish();
      });
    }, 'list');
    for (let chunk = 0; chunk < CHUNKS; chunk++) queue.addCall((finish) => PreloadAllResource.loadChunk(list, chunk, finish), `chunk ${chunk}`, true);
    queue.start(() => {
      // Warns of each asset that is loaded although the list lacks it.
      const note = (path: string, kind: AssetKind) => {
        if (!assets.cached(path, kind)) console.warn(`unpreload:${path}`);
      };
      if (list.length > 0) PreloadAllResource.wrap(note);
      callback();
    });
  }

  /** Waits for the host's first answer, which contains its parameters. Without a list there is no need to wait. */
  private static askHost(done: () => void): void {
    const { mgrCop } = game;
    if (mgrCop.isReceivedSdkCop() || !assets.exists(LIST, ASSET.json)) {
      done();
      return;
    }
    Timer.callLoop(0.05, (timer) => {
      if (!mgrCop.isReceivedSdkCop() && timer.count * timer.span < HOST_TIMEOUT) return;
      timer.stop();
      done();
    });
  }
  private static readList(done: (list: Loaded[]) => void): void {
    if (PreloadAllResource.getPreloadCop() === 0) {
      console.log('---> 跳过资源预加载.');
      done([]);
      return;
    }
    assets.load(LIST, ASSET.json, (_error, asset) => {
      const list = (asset?.data as { res_log: Loaded[] } | undefined)?.res_log ?? [];
      console.log(asset ? `---> 预加载${list.length}个文件.` : '---> res_log文件不存在.');
      done(list);
    });
  }

  private static loadChunk(list: Loaded[], chunk: number, done: () => void): void {
    const size = Math.ceil(list.length / CHUNKS);
    const mine = list
      .slice(chunk * size, (chunk + 1) * size)
      .filter(({ url, type }) => !assets.cached(url, type) && (type !== ASSET.audio || PreloadAllResource.isPreloadSoundCopEnable()));
    const queue = new TaskMgr(`chunk ${chunk}`);
    for (const { url, type } of mine) queue.addResource(url, type, url, true);
    queue.start(() => {
      if (PreloadAllResource.getPreloadCop() === 2) for (const { url, type } of mine) assets.cached(url, type)?.addRef().decRef();
      done();
    });
  }

  private static wrap(note: (path: string, kind: AssetKind) => void): void {
    const load = assets.load;
    PreloadAllResource.plainLoad ??= load;
    const noting = (path: string, kind: AssetKind, done: LoadDone, wanted?: () => boolean) => {
      note(path, kind);
      load.call(assets, path, kind, done, wanted);
    };
    assets.load = noting as typeof load;
  }
}
