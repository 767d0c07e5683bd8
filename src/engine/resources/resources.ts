import { Texture } from 'pixi.js';
import { BaseEvent, Dispatcher } from '../Dispatcher';
import { Sound } from '../sound/sound';
import { type Callback, clock } from '../time/clock';
import { browserNetwork, download, hurry, Unreachable, Want } from './download';
import type { FontFile, ResourceConfig, ResourceEntry, ResourceType, SheetFile } from './formats';
import { PictureSource } from './PictureSource';
import { BitmapFont, Sheet } from './Sheet';

declare module '../Dispatcher' {
  interface EventMap {
    /** One more resource of a group has arrived, or failed. */
    groupProgress: ResourceEvent;
    groupLoaded: ResourceEvent;
    /** Emitted in place of `groupLoaded` when some resources of the group failed. The group counts as loaded. */
    groupFailed: ResourceEvent;
    itemFailed: ResourceEvent;
  }
}

export class ResourceEvent extends BaseEvent {
  constructor(
    type: 'groupProgress' | 'groupLoaded' | 'groupFailed' | 'itemFailed',
    readonly group: string,
    readonly loaded: number,
    readonly total: number,
    /** URL of the item that failed. */
    readonly url = '',
  ) {
    super(type);
  }
}

/** What a key stands for: `Texture`, `Sheet`, parsed JSON, string, `Uint8Array`, `Sound` or `BitmapFont`. */
export type Content = unknown;

/** Pause before `insist` tries again, in ms. */
const ASK_AGAIN = 3000;

/** Called with the content, or with undefined when there is none. */
export type Loaded<S, T> = Callback<S, [content: T | undefined, key: string]>;

interface Item extends ResourceEntry {
  content?: Content;
  /** Whether the server has no such file, or a broken one. */
  useless?: boolean;
  /** Callbacks that wait for it, while it is loading. */
  waiting?: (() => void)[];
  /** Whether the server has a newer one than the browser's copy. */
  isOld?: boolean;
  /** How soon it is wanted, while it is loading. From `Want.now` on, a picture is decoded as well. */
  want?: Want;
}

/**
 * All pictures, sounds and data of the game, by key. Each is loaded once and kept.
 *
 * A key names a resource ("gold_png"), a frame of a sheet ("ui_json.ui_54"), or a frame alone ("ui_54").
 */
export class Resources extends Dispatcher {
  /** Changes every URL before it is fetched. */
  versionUrl: (url: string) => string = (url) => url;
  network = browserNetwork;

  private root = '';
  private readonly items = new Map<string, Item>();
  /** The sheet that has a frame, by the frame's name. The first sheet wins. */
  private readonly sheetOf = new Map<string, Item>();
  /** For sheets that lie in several files: the file that has a frame, by the frame's key, "sheet.frame". */
  private readonly parts = new Map<string, Item>();
  private readonly framesOf = new Map<Item, Set<string>>();
  private readonly groups = new Map<string, string[]>();
  private readonly settled = new Set<string>();
  private readonly loadingGroups = new Set<string>();
  /** Files that were loaded by URL alone. */
  private readonly strays = new Map<string, Item>();

  /** Sets the list of all resources, in place of an earlier one. Their URLs are relative to `root`. */
  configure(config: ResourceConfig, root = ''): void {
    this.root = root;
    const { items, sheetOf, parts, framesOf, groups, settled } = this;
    for (const map of [items, sheetOf, parts, framesOf, groups, settled]) map.clear();
    for (const entry of config.resources) {
      const item: Item = { ...entry };
      this.items.set(entry.name, item);
      if (!entry.frames) continue;
      this.framesOf.set(item, new Set(entry.frames));
      for (const frame of entry.frames) {
        if (!sheetOf.has(frame)) sheetOf.set(frame, item);
        if (entry.partOf) parts.set(`${entry.partOf}.${frame}`, item);
      }
    }
    for (const { name, keys } of config.groups) {
      this.groups.set(
        name,
        keys.filter((key) => this.items.has(key)),
      );
    }
  }

  loadConfig(url: string, root: string, done: () => void, failed?: (error: unknown) => void): void {
    download(this.network, this.versionUrl(url))
      .then((data) => this.configure(parse(data) as ResourceConfig, root))
      .then(done, (error) => failed?.(error));
  }

  /** Whether the key is listed, loaded or not. */
  has(key: string): boolean {
    return this.find(key) !== undefined;
  }

  /** Whether the content can be used at once. A picture that is not on the graphics card has to be decoded first. */
  isLoaded(key: string): boolean {
    return this.get(key) !== undefined && isReady(this.find(key)?.content);
  }

  /** The content, or undefined while it is not loaded. The caller says which type it expects. */
  get<T = Content>(key: string): T | undefined {
    const item = this.find(key);
    const content = item && item.name !== key ? frameOf(item, key) : item?.content;
    return content as T | undefined;
  }

  /** The picture, or undefined while it is not loaded or when the key stands for something else. */
  texture(key: string): Texture | undefined {
    const content = this.get(key);
    return content instanceof Texture ? content : undefined;
  }

  /** Keeps the pictures of this key or group on the graphics card, so that they always show at once. */
  keep(name: string): void {
    for (const key of [name, ...this.groupKeys(name)]) {
      const source = pictureOf(this.get(key));
      if (source) source.kept = true;
    }
  }

  /** Loads a key. Calls back at once when it is loaded or unknown, and later otherwise. */
  load<S, T = Content>(key: string, done?: Loaded<S, T>, self?: S): void {
    this.ask(key, Want.now, done, self);
  }

  /** Loads a key as soon as nothing else is being fetched: for large files, or those wanted only later. */
  loadLast<T = Content>(key: string, done?: Loaded<undefined, T>): void {
    this.ask(key, Want.last, done);
  }

  /** Loads a key that a screen cannot open without, before those that only fade in. */
  loadFirst<T = Content>(key: string, done: Loaded<undefined, T>): void {
    this.ask(key, Want.first, done);
  }

  private ask<S, T>(key: string, want: Want, done?: Loaded<S, T>, self?: S): void {
    const item = this.find(key);
    const tell = () => this.tell(done as Loaded<unknown, T> | undefined, self, this.get<T>(key), key);
    if (item) this.loadItem(item, this.root + item.url, tell, want);
    else tell();
  }

  /** Calls back when all keys are loaded, however often the network fails. Files that the server lacks are left out. */
  insist(keys: readonly string[], done: () => void): void {
    const lost = keys.find((key) => {
      const item = this.find(key);
      return item && item.content === undefined && !item.useless;
    });
    if (!lost) {
      done();
      return;
    }
    const again = () => this.insist(keys, done);
    this.load(lost, (content) => (content === undefined ? setTimeout(again, ASK_AGAIN) : again()));
  }

  /** Drops a file because the server has a new one. The next `load` fetches it from there. */
  forget(key: string): void {
    const item = this.find(key);
    if (!item) return;
    item.content = undefined;
    item.useless = false;
    item.isOld = true;
  }

  /** Like `load`, for a file that is not listed. */
  loadUrl<S, T = Content>(url: string, done?: Loaded<S, T>, self?: S, type: ResourceType = 'image'): void {
    const id = `${type} ${url}`;
    const item = this.strays.get(id) ?? { name: url, url, type };
    this.strays.set(id, item);
    this.loadItem(item, url, () =>
      this.tell(done as Loaded<unknown, T> | undefined, self, item.content as T | undefined, url),
    );
  }

  /** The group's keys; none for an unknown group. */
  groupKeys(name: string): readonly string[] {
    return this.groups.get(name) ?? [];
  }

  /** Whether nothing of the group is left to load, even if some of it failed. */
  isGroupLoaded(name: string): boolean {
    return this.groupKeys(name).length > 0 && this.leftOf(name).length === 0;
  }

  /** The keys of a group that have yet to be loaded. Those that failed the first time are not tried again. */
  private leftOf(name: string): string[] {
    const settled = this.settled.has(name);
    return this.groupKeys(name).filter(
      (key) => !this.isLoaded(key) && !(settled && this.get(key) === undefined),
    );
  }

  /**
   * Loads a group. Emits `groupProgress` for each resource, and at the end `groupLoaded` or `groupFailed`. When
   * nothing is left to load, the end comes at once.
   */
  loadGroup(name: string): void {
    if (this.loadingGroups.has(name)) return;
    const keys = this.groupKeys(name);
    const total = keys.length;
    const open = this.leftOf(name);
    let loaded = total - open.length;
    const finish = () => {
      this.loadingGroups.delete(name);
      const whole = keys.every((key) => this.get(key) !== undefined);
      if (total > 0) this.settled.add(name);
      this.report(new ResourceEvent(whole ? 'groupLoaded' : 'groupFailed', name, total, total));
    };
    if (open.length === 0) {
      finish();
      return;
    }
    this.loadingGroups.add(name);
    for (const key of open) {
      this.ask(key, Want.first, () => {
        loaded++;
        this.report(new ResourceEvent('groupProgress', name, loaded, total));
        if (loaded === total) finish();
      });
    }
  }

  /** Fetches a group that will soon be wanted, without any events. Resources that are wanted now overtake it. */
  loadAhead(name: string): void {
    for (const key of this.groupKeys(name)) {
      const item = this.find(key);
      if (item) this.loadItem(item, this.root + item.url);
    }
  }

  /**
   * Call this when the player leaves for another screen. Whatever the old screen still waits for then loads after the
   * files of the new one.
   */
  makeWay(): void {
    for (const item of this.items.values()) if (item.want === Want.now) item.want = Want.soon;
  }

  private find(key: string): Item | undefined {
    const exact = this.items.get(key) ?? this.parts.get(key);
    if (exact) return exact;
    const point = key.indexOf('.');
    if (point < 0) return this.sheetOf.get(key);
    const sheet = this.items.get(key.slice(0, point));
    if (sheet?.type !== 'sheet') return undefined;
    const frames = this.framesOf.get(sheet);
    return !frames || frames.has(key.slice(point + 1)) ? sheet : undefined;
  }

  private loadItem(item: Item, url: string, done?: () => void, want = done ? Want.now : Want.soon): void {
    if (item.useless || (item.content !== undefined && (want < Want.now || isReady(item.content)))) {
      done?.();
      return;
    }
    item.want = Math.max(want, item.want ?? Want.last);
    if (item.waiting) {
      if (done) item.waiting.push(done);
      hurry();
      return;
    }
    item.waiting = done ? [done] : [];
    this.bring(item, url)
      .catch((error) => {
        if (item.content === undefined) item.useless = !(error instanceof Unreachable);
        this.report(new ResourceEvent('itemFailed', '', 0, 0, url));
      })
      .then(() => {
        const waiting = item.waiting ?? [];
        item.waiting = undefined;
        item.want = undefined;
        for (const tell of waiting) tell();
      });
  }

  private async bring(item: Item, url: string): Promise<void> {
    const content = item.content ?? (await this.fetchContent(item, url));
    if (item.want !== undefined && item.want >= Want.now) await pictureOf(content)?.prepare();
    item.content = content;
  }

  private async fetchContent(item: Item, url: string): Promise<Content> {
    const want = () => item.want ?? Want.last;
    const data = await download(this.network, this.versionUrl(url), { want, anew: item.isOld });
    switch (item.type) {
      case 'image':
        return new Texture({ source: await this.network.openPicture(data, item.scale ?? 1) });
      case 'sheet': {
        const file = parse(data) as SheetFile;
        return new Sheet(file, await this.pictureBeside(url, file, want));
      }
      case 'font': {
        const file = parse(data) as FontFile;
        return new BitmapFont(file, await this.pictureBeside(url, file, want));
      }
      case 'json':
        return parse(data);
      case 'text':
        return new TextDecoder().decode(data);
      case 'binary':
        return data;
      case 'sound':
        return new Sound(data);
    }
  }

  private async pictureBeside(url: string, file: { image: string; scale?: number }, want: () => Want) {
    const folder = url.slice(0, url.lastIndexOf('/') + 1);
    const data = await download(this.network, this.versionUrl(folder + file.image), { want, isRest: true });
    return this.network.openPicture(data, file.scale ?? 1);
  }

  /** An error in a listener must not keep a group from finishing. */
  private report(event: ResourceEvent): void {
    clock.call(clock.now, this.emit as Callback<unknown, unknown[]>, this, [event]);
  }

  private tell<T>(done: Loaded<unknown, T> | undefined, self: unknown, content: T | undefined, key: string) {
    if (done) clock.call(clock.now, done as Callback<unknown, unknown[]>, self, [content, key]);
  }
}

/** The picture of an image, a sheet or a font. Undefined for content that needs no decoding. */
function pictureOf(content: Content): PictureSource | undefined {
  const hasPicture = content instanceof Texture || content instanceof Sheet || content instanceof BitmapFont;
  return hasPicture && content.source instanceof PictureSource ? content.source : undefined;
}

/** Whether the content can be shown without being decoded first. */
export const isReady = (content: Content) => pictureOf(content)?.isReady !== false;

function frameOf(item: Item, key: string): Texture | undefined {
  if (!(item.content instanceof Sheet)) return undefined;
  const sheet = [item.name, item.partOf].find((name) => name && key.startsWith(`${name}.`));
  return item.content.frame(sheet ? key.slice(sheet.length + 1) : key);
}

function parse(data: Uint8Array): unknown {
  return JSON.parse(new TextDecoder().decode(data));
}

export const resources = new Resources();
