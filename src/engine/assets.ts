import { type AssetManifest, type FileKind, type PackedManifest, type PictureEntry, unpackManifest, VERSION } from './assetManifest';
import type { AudioClip } from './audio/audioClip';
import type { Node } from './node';
import { onceForAll } from './platform/onceForAll';
import { MissingAsset, platform } from './platform/platform';
import type { SkeletonData, SkeletonLook } from './skeletonData';

/** The numbers are stored in files that list assets, so they never change. */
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

/** A loaded asset. It stays cached until every reference to it has been given back. */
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
  /**
   * Whether `cached` made this picture from a loaded sheet, without a request to load it. It then keeps the sheet loaded only while it has
   * references.
   */
  casual = false;
  /** Also keeps the sheet loaded, because a released picture can be held again. */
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

/** An asset that builds a new copy of a screen, a list cell or a thing in the street. */
export type Prefab = Asset<() => Node>;

export type LoadDone<T extends Asset = Asset> = (error: Error | null, asset: T | null) => void;

/** Milliseconds between two tries to load a file. */
const RETRY_MS = 100;

/** Milliseconds until the version is checked again. */
const VERSION_CHECK_MS = 30_000;

/** A picture that is drawn onto another one, with the place of its upper left corner there. */
export interface Layer {
  path: string;
  x: number;
  y: number;
}
/** Loads sheets for the renderer. Without a screen there is no loader, and pictures are ready at once. */
export interface SheetLoader {
  /** Returns the size in pixels. */
  load(sheet: string, url: string): Promise<{ width: number; height: number }>;
  /** Makes a sheet of loaded pictures, the first one at the bottom. */
  paint(sheet: string, layers: readonly { frame: SpriteFrame; x: number; y: number }[]): Promise<void>;
  /** Whether the sheet is still loaded. If so, it stays until it is released again. */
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

/** Loads assets by path and kind. Results never come before the call has returned, and a path that doesn't exist gives a `MissingAsset` error. */
export class AssetLoader {
  manifest: AssetManifest = { files: {}, sheets: {}, pictures: {} };
  /** Pictures that were put together while the game runs or come from other addresses, and their sheets. */
  private readonly added: Pick<AssetManifest, 'sheets' | 'pictures'> = { sheets: {}, pictures: {} };
  sheetLoader: SheetLoader | null = null;
  private cache = new Map<string, Asset>();
  private loading = new Map<string, Promise<Asset>>();
  private made = new Map<string, () => unknown>();
  private readonly folders: { folder: string; kind: AssetKind; find(name: string): (() => unknown) | undefined }[] = [];
  /** The pictures that have been taken from each loaded sheet. */
  private readonly sheets = new Map<string, Set<SpriteFrame>>();
  /** Paths of repainted pictures, by the path of the original that they replace. */
  private readonly instead = new Map<string, string>();
  private readonly layers = new Map<string, readonly Layer[]>();
  private readonly forLater: (() => Promise<unknown>)[] = [];

  /** Called when there is a newer version of the game, whose files don't fit this one. */
  fOnOutdated: () => void = () => {};
  private newest = { asked: 0, answer: Promise.resolve() };

  /** Whether any asset is loading. */
  get isLoading(): boolean {
    return this.loading.size > 0;
  }

  async start(): Promise<void> {
    const bytes = await platform.read('assets.json');
    this.manifest = onceForAll('manifest', [bytes], () => unpackManifest(JSON.parse(decode(bytes)) as PackedManifest));
    this.newest.asked = platform.ticks();
  }
  /**
   * Reads a file of this version. A page that was left open must not read files of a newer version, with rows that it doesn't know and pictures in
   * other places.
   */
  read(url: string): Promise<Uint8Array> {
    const bytes = platform.read(url);
    if (!platform.isBrowser) return bytes;
    if (platform.ticks() - this.newest.asked >= VERSION_CHECK_MS) this.newest = { asked: platform.ticks(), answer: this.askVersion() };
    // If the version can't be read, this file is still good.
    return Promise.allSettled([bytes, this.newest.answer]).then(() => bytes);
  }
  /** Checks the version. Without an answer the game goes on. If there is a newer version, the promise never ends, so that no more files are used. */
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

  /** Offers an asset that code makes. `make` runs at the first request, and may return a promise. */
  register(path: string, kind: AssetKind, make: () => unknown): void {
    this.made.set(this.key(path, kind), make);
  }

  /** Offers all files of a folder and the folders in it. `find` gets the name of a file, and returns the function that makes it. */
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

  /** Shows a composition of other pictures in place of the picture at `path`. `name`: name of the composition; '' shows the original again. */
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

  /** Loads an asset, and tries again after an error while it is `wanted`. `done` is called once in any case. */
  load<T extends Asset = Asset>(path: string, kind: AssetKind, done: LoadDone<T>, wanted: () => boolean = () => true): void {
    this.fetch(path, kind).then(
      (asset) => {
        done(null, asset as T);
        // The asset came too late, so it is released again, unless somebody else holds it by now.
        if (!wanted()) queueMicrotask(() => asset.addRef().decRef());
      },
      (error: Error) => {
        if (error instanceof MissingAsset || !wanted()) {
          done(error, null);
          return;
        }
        console.warn(`加载资源失败:${path}:`, error);
        platform.after(RETRY_MS, () => this.load(path, kind, done, wanted));
      },
    );
  }

  /** Tries once to load an asset. */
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
          // `cached` may have made a frame meanwhile. Each picture must have only one frame, because the frame counts the references to it.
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

  /** Returns an asset if it is loaded. All pictures of a sheet are there at the same time, so that a screen doesn't appear piece by piece. */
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

  /** Returns the size of a picture without loading it. */
  pictureSize(path: string): { width: number; height: number } | null {
    const size = this.picture(path)?.size;
    return size ? { width: size[0], height: size[1] } : null;
  }

  release(asset: Asset): void {
    // Prefabs stay cached: they need hardly any memory, and a screen that was open before opens without a pause.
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

  /** Adds the shared skeleton to a figure whose file contains only its own look. */
  private async figure(data: SkeletonData | SkeletonLook): Promise<SkeletonData> {
    if (!('rig' in data)) return data;
    const rig = await this.fetch(data.rig, ASSET.skeleton);
    return { ...(rig.data as SkeletonData), ...data };
  }

  /**
   * Loads a picture from another address, such as a face or an advertisement, as a sheet of its own. If that fails, it counts as missing and isn't
   * tried again.
   */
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

  /** Remembers to load something in a quiet moment, because it isn't needed yet. */
  later(fetch: () => Promise<unknown>): void {
    this.forLater.push(fetch);
  }
  /** Loads what `later` has remembered. The last requests come first, because they are needed soonest. */
  async fetchLater(): Promise<void> {
    for (const fetch of this.forLater.splice(0).reverse()) await fetch();
  }

  private key(path: string, kind: AssetKind): string {
    return `${kind === ASSET.texture ? ASSET.spriteFrame : kind}:${path}`;
  }
}

export const assets = new AssetLoader();
