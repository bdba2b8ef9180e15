import { type AssetManifest, type FileKind, type PackedManifest, type PictureEntry, unpackManifest, VERSION } from './assetManifest';
import type { AudioClip } from './audio/audioClip';
import type { Node } from './node';
import { onceForAll } from './platform/onceForAll';
import { MissingAsset, platform } from './platform/platform';
import type { SkeletonData, SkeletonLook } from './skeletonData';

/** The numbers stand in files that list assets, so they never change. */
export const ASSET = {
  json: 1,
  spriteFrame: 2,
  atlas: 3,
  particle: 4,
  prefab: 5,
  binary: 6,
  skeleton: 7,
  texture: 8,
  text: 9,
  clip: 10,
  effect: 11,
  audio: 12,
  material: 13,
  scene: 14,
} as const;
export type AssetKind = (typeof ASSET)[keyof typeof ASSET];

/** Something loaded. It stays cached until a reference that was taken on it has been given back. */
export class Asset<T = unknown> {
  refs = 0;
  constructor(
    readonly path: string,
    readonly kind: AssetKind,
    readonly data: T,
  ) {}
  addRef(): this {
    this.refs++;
    return this;
  }
  decRef(): void {
    if (this.refs > 0 && --this.refs === 0) assets.release(this);
  }
}

/** A picture inside a sheet. Width and height are design units, before the empty border was cut off. */
export class SpriteFrame extends Asset<PictureEntry> {
  /** A picture cut from a loaded sheet. It keeps the sheet loaded only while it is held itself. */
  casual = false;
  /** Also whoever takes it up after all others had let it go keeps its sheet. */
  override addRef(): this {
    assets.holdSheet(this);
    return super.addRef();
  }
  get width(): number {
    return this.data.size[0];
  }
  get height(): number {
    return this.data.size[1];
  }
}

/** Builds a fresh copy of a screen, a list cell or a thing of the world. */
export type Prefab = Asset<() => Node>;

export type LoadDone<T extends Asset = Asset> = (error: Error | null, asset: T | null) => void;

/** Between two tries of a transfer, in milliseconds. */
const RETRY = 100;

/** Milliseconds for which nobody asks again whether this is still the newest version. */
const STAYS_NEW = 30_000;

/** A picture that lies in another one, by its upper left corner there. */
export interface Layer {
  path: string;
  x: number;
  y: number;
}
/** Brings a sheet's picture to where it is drawn. Headless there is nobody, and pictures are ready at once. */
export interface SheetLoader {
  /** Answers the size in pixels. */
  load(sheet: string, url: string): Promise<{ width: number; height: number }>;
  /** Makes a sheet of pictures that are there, the first one at the bottom. */
  paint(sheet: string, layers: readonly { frame: SpriteFrame; x: number; y: number }[]): Promise<void>;
  /** Whether it is still there: then it stays until it is released again. */
  keep(sheet: string): boolean;
  release(sheet: string): void;
}

const fileKinds: Partial<Record<AssetKind, FileKind[]>> = {
  [ASSET.json]: ['json'],
  [ASSET.text]: ['packed', 'json'],
  [ASSET.binary]: ['binary'],
  [ASSET.skeleton]: ['skeleton'],
  [ASSET.clip]: ['clip'],
  [ASSET.particle]: ['particle'],
  [ASSET.audio]: ['audio'],
};

const decode = (bytes: Uint8Array): string => new TextDecoder().decode(bytes);
const isAddress = (path: string): boolean => /^https?:\/\//.test(path);

/** Loads by path and kind. Answers always come later than the call; a path that does not exist answers with `MissingAsset`. */
export class AssetLoader {
  manifest: AssetManifest = { files: {}, sheets: {}, pictures: {} };
  /** Pictures that are put together or come from outside, and their sheets. */
  private readonly added: Pick<AssetManifest, 'sheets' | 'pictures'> = { sheets: {}, pictures: {} };
  sheetLoader: SheetLoader | null = null;
  private cache = new Map<string, Asset>();
  private loading = new Map<string, Promise<Asset>>();
  private made = new Map<string, () => unknown>();
  private readonly folders: { folder: string; kind: AssetKind; find(name: string): (() => unknown) | undefined }[] = [];
  /** What has been cut from each sheet that is there. */
  private readonly sheets = new Map<string, Set<SpriteFrame>>();
  /** What is shown in a picture's place. */
  private readonly instead = new Map<string, string>();
  private readonly layers = new Map<string, readonly Layer[]>();
  private readonly forLater: (() => Promise<unknown>)[] = [];

  /** A newer version has taken the place of this one: its files are others. */
  fOnOutdated: () => void = () => {};
  private newest = { asked: 0, answer: Promise.resolve() };

  /** Whether anything is still on its way. */
  get isLoading(): boolean {
    return this.loading.size > 0;
  }

  async start(): Promise<void> {
    const bytes = await platform.read('assets.json');
    this.manifest = onceForAll('manifest', [bytes], () => unpackManifest(JSON.parse(decode(bytes)) as PackedManifest));
    this.newest.asked = platform.ticks();
  }
  /** A file of this version. In a page that was left open, those of a newer one would be rows that it does not know, and pictures in other places. */
  read(url: string): Promise<Uint8Array> {
    const bytes = platform.read(url);
    if (!platform.isBrowser) return bytes;
    if (platform.ticks() - this.newest.asked >= STAYS_NEW) this.newest = { asked: platform.ticks(), answer: this.askVersion() };
    // What is missing there is not missing here.
    return Promise.allSettled([bytes, this.newest.answer]).then(() => bytes);
  }
  /** Without an answer he plays on. In a page that is too old nothing comes any more. */
  private async askVersion(): Promise<void> {
    const version = await platform.read(VERSION).then(decode, () => undefined);
    if (!version || !this.manifest.version || version === this.manifest.version) return;
    this.fOnOutdated();
    await new Promise(() => {});
  }

  private picture(path: string): PictureEntry | undefined {
    return this.added.pictures[path] ?? this.manifest.pictures[path];
  }
  sheet(name: string): AssetManifest['sheets'][string] | undefined {
    return this.added.sheets[name] ?? this.manifest.sheets[name];
  }

  /** Offers something that is made by code under a path. `make` runs when it is first asked for and may answer later. */
  register(path: string, kind: AssetKind, make: () => unknown): void {
    this.made.set(this.key(path, kind), make);
  }

  /** Offers all files of a folder and the folders in it: `find` knows them by their names. */
  registerFolder(folder: string, kind: AssetKind, find: (name: string) => (() => unknown) | undefined): void {
    this.folders.push({ folder: `${folder}/`, kind, find });
  }
  private maker(path: string, kind: AssetKind): (() => unknown) | undefined {
    const made = this.made.get(this.key(path, kind));
    if (made) return made;
    for (const { folder, kind: ofFolder, find } of this.folders)
      if (kind === ofFolder && path.startsWith(folder)) return find(path.slice(path.lastIndexOf('/') + 1));
    return undefined;
  }

  /** From now on a picture consists of others, under a name that says which; without them it is as it was drawn. */
  repaint(path: string, name = '', layers: readonly Layer[] = []): void {
    if (!name) {
      this.instead.delete(path);
      return;
    }
    const painted = `${path}#${name}`;
    const { size, sheet } = this.picture(path)!;
    const { scale } = this.sheet(sheet)!;
    const [width, height] = [Math.round(size[0] * scale), Math.round(size[1] * scale)];
    this.added.sheets[painted] = { url: '', width, height, scale };
    this.added.pictures[painted] = { sheet: painted, at: [0, 0, width, height], size };
    this.layers.set(painted, layers);
    this.instead.set(path, painted);
  }

  exists(path: string, kind: AssetKind): boolean {
    if (this.maker(path, kind)) return true;
    if (kind === ASSET.spriteFrame || kind === ASSET.texture) return this.picture(path) !== undefined;
    const file = this.manifest.files[path];
    return file !== undefined && (fileKinds[kind]?.includes(file.kind) ?? false);
  }

  /** A transfer that fails is tried again for as long as somebody wants the asset; `done` always comes, once. */
  load<T extends Asset = Asset>(path: string, kind: AssetKind, done: LoadDone<T>, wanted: () => boolean = () => true): void {
    this.fetch(path, kind).then(
      (asset) => {
        done(null, asset as T);
        // Came too late: it goes again, unless somebody else has taken it meanwhile.
        if (!wanted()) queueMicrotask(() => asset.addRef().decRef());
      },
      (error: Error) => {
        if (error instanceof MissingAsset || !wanted()) {
          done(error, null);
          return;
        }
        console.warn(`加载资源失败:${path}:`, error);
        platform.after(RETRY, () => this.load(path, kind, done, wanted));
      },
    );
  }

  /** One try. */
  fetch(wanted: string, kind: AssetKind): Promise<Asset> {
    const path = this.instead.get(wanted) ?? wanted;
    const key = this.key(path, kind);
    const there = this.cache.get(key);
    if (there) {
      if (there instanceof SpriteFrame) there.casual = false;
      return Promise.resolve(there);
    }
    let running = this.loading.get(key);
    if (!running) {
      running = this.make(path, kind)
        .then((loaded) => {
          // An earlier caller may have been given a frame already; two objects for one picture would not know of each other.
          const asset = this.cache.get(key) ?? loaded;
          if (asset instanceof SpriteFrame) asset.casual = false;
          this.keep(key, asset);
          return asset;
        })
        .finally(() => this.loading.delete(key));
      this.loading.set(key, running);
    }
    return running;
  }

  /** What is there now. All pictures of a sheet are there together, so that nothing appears piece by piece. */
  cached<T extends Asset = Asset>(wanted: string, kind: AssetKind): T | null {
    const path = this.instead.get(wanted) ?? wanted;
    const key = this.key(path, kind);
    const there = this.cache.get(key);
    if (there) return there as T;
    const entry = kind === ASSET.spriteFrame || kind === ASSET.texture ? this.picture(path) : undefined;
    if (!entry || !this.sheets.has(entry.sheet)) return null;
    const frame = new SpriteFrame(path, kind, entry);
    frame.casual = true;
    this.keep(key, frame);
    return frame as Asset as T;
  }

  private keep(key: string, asset: Asset): void {
    this.cache.set(key, asset);
    if (asset instanceof SpriteFrame) this.holdSheet(asset);
  }
  holdSheet(frame: SpriteFrame): void {
    const { sheet } = frame.data;
    if (!this.sheets.has(sheet)) {
      if (this.sheetLoader?.keep(sheet) === false) return;
      this.sheets.set(sheet, new Set());
    }
    this.sheets.get(sheet)!.add(frame);
  }

  /** Size of a picture without loading it. */
  pictureSize(path: string): { width: number; height: number } | null {
    const size = this.picture(path)?.size;
    return size ? { width: size[0], height: size[1] } : null;
  }

  release(asset: Asset): void {
    // Builders weigh nothing, and a screen that was open before opens without a pause.
    if (asset.kind === ASSET.prefab) return;
    this.cache.delete(this.key(asset.path, asset.kind));
    if (!(asset instanceof SpriteFrame)) return;
    const { sheet } = asset.data;
    const frames = this.sheets.get(sheet);
    frames?.delete(asset);
    for (const other of frames ?? []) if (other.refs > 0 || !other.casual) return;
    for (const key of this.loading.keys()) if (this.picture(key.slice(key.indexOf(':') + 1))?.sheet === sheet) return;
    for (const other of frames ?? []) this.cache.delete(this.key(other.path, other.kind));
    this.sheets.delete(sheet);
    this.sheetLoader?.release(sheet);
  }

  private async make(path: string, kind: AssetKind): Promise<Asset> {
    const make = this.maker(path, kind);
    if (make) return new Asset(path, kind, await make());
    if (isAddress(path)) return this.makeRemote(path, kind);
    if (!this.exists(path, kind)) throw new MissingAsset(`there is no ${path} of kind ${kind}`);
    if (kind === ASSET.spriteFrame || kind === ASSET.texture) {
      const entry = this.picture(path)!;
      const layers = this.layers.get(path);
      if (layers) await this.paint(path, layers);
      else await this.sheetLoader?.load(entry.sheet, this.sheet(entry.sheet)!.url);
      return new SpriteFrame(path, kind, entry);
    }
    const file = this.manifest.files[path]!;
    const bytes = await this.read(file.url);
    if (kind === ASSET.binary) return new Asset(path, kind, bytes);
    if (kind === ASSET.audio) return new Asset<AudioClip>(path, kind, { bytes, seconds: 0, loops: false, ...file.sound });
    if (kind === ASSET.text) return new Asset(path, kind, file.kind === 'packed' ? await platform.unpack(bytes) : decode(bytes));
    const data = onceForAll('json', [bytes], () => JSON.parse(decode(bytes)) as unknown);
    return new Asset(path, kind, kind === ASSET.skeleton ? await this.figure(data as SkeletonData | SkeletonLook) : data);
  }

  private async paint(sheet: string, layers: readonly Layer[]): Promise<void> {
    const frames = (await Promise.all(layers.map(({ path }) => this.fetch(path, ASSET.spriteFrame)))) as SpriteFrame[];
    for (const frame of frames) frame.addRef();
    try {
      await this.sheetLoader?.paint(
        sheet,
        layers.map(({ x, y }, i) => ({ frame: frames[i]!, x, y })),
      );
    } finally {
      for (const frame of frames) frame.decRef();
    }
  }

  /** A figure that is built like another one has only its own looks in its file. */
  private async figure(data: SkeletonData | SkeletonLook): Promise<SkeletonData> {
    if (!('rig' in data)) return data;
    const rig = await this.fetch(data.rig, ASSET.skeleton);
    return { ...(rig.data as SkeletonData), ...data };
  }

  /** A picture from somewhere else: a face, an advertisement. It is a sheet of its own. One that does not come is missing; nobody asks again and again. */
  private async makeRemote(url: string, kind: AssetKind): Promise<Asset> {
    if (kind !== ASSET.spriteFrame && kind !== ASSET.texture) throw new MissingAsset(`only pictures come from elsewhere: ${url}`);
    this.added.sheets[url] = { url, width: 0, height: 0, scale: 1 };
    try {
      const { width, height } = (await this.sheetLoader?.load(url, url)) ?? { width: 100, height: 100 };
      return new SpriteFrame(url, kind, { sheet: url, at: [0, 0, width, height], size: [width, height] });
    } catch (error) {
      delete this.added.sheets[url];
      throw new MissingAsset(`${url}: ${String(error)}`);
    }
  }

  /** Keeps for a quiet moment what everybody wants some day, but nobody yet. */
  later(fetch: () => Promise<unknown>): void {
    this.forLater.push(fetch);
  }
  /** The moment has come. What was asked for last is nearest. */
  async fetchLater(): Promise<void> {
    for (const fetch of this.forLater.splice(0).reverse()) await fetch();
  }

  private key(path: string, kind: AssetKind): string {
    return `${kind === ASSET.texture ? ASSET.spriteFrame : kind}:${path}`;
  }
}

export const assets = new AssetLoader();
