/*
 * Compares the map in the editor with its last export and sends the differences to the file
 * server, one file for each element, then the whole map as one file if anything changed. save
 * loads the old records, removeJson indexes them and drops the files of vanished elements, and
 * exportJson sends what is new or different. This order matters: with `mapJson` still empty,
 * exportJson would take every element for a new one.
 */
import { ASSET } from '@/engine/assets';
import { Component } from '@/engine/component';
import type { NodeRecord } from '@/world/mapLayers';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { GameRemoteRouter } from '@/zvframework/network/GameRemoteRouter';
import { time } from '@/zvframework/tools/texts';
import { elementsOf, layerNumber, recordOf } from './layers';

/**
 * An element counts as changed only if one of these fields differs from the old record.
 */
const FIELDS = ['name', 'parentNodeName', 'prefabName', 'x', 'y'] as const;

/** Component of the map's root. The keys ctrl and 1 send all changes to the file server, once for each start of the editor. */
export class LoadMapEditorExport extends Component {
  mapId = 1;
  jsonAssets: readonly NodeRecord[] | null = null;
  readonly nodeInfos: Record<string, string[]> = {};
  readonly mapJson: Record<string, Record<string, NodeRecord>> = {};
  readonly mapEditorInfo: Record<string, NodeRecord[]> = {};
  bSaved = false;
  private removed = 0;
  private written = 0;

  override onLoad(): void {
    GameRemoteRouter.create();
    console.log('ctrl_1 存储单个建筑信息');
    MsgHandler.registerListeners(this, { MSG_ON_KEY_DOWN: (key) => key === 'ctrl_1' && this.save() });
  }
  override onDestroy(): void {
    MsgHandler.removeListeners(this);
  }

  save(): void {
    // The counters are never reset, so a second run would add to the numbers of the first.
    if (this.bSaved) {
      game.mgrTip.showMsgTip('这次已经保存过了，之后的改动没有保存！重新进入地图编辑器才能再保存');
      return;
    }
    // Checked before `bSaved` is set, so the player of the editor can start the server and press
    // the keys again.
    if (!GameRemoteRouter.instance) {
      console.error('请打开服务器后, 再次点击');
      game.mgrTip.showMsgTip('请打开服务器后, 再次点击');
      return;
    }
    console.log('LoadMapEdiorExport 开始save');
    // Set before loading begins, so that pressing the keys again meanwhile doesn't start a second
    // run.
    this.bSaved = true;
    this.loadJson(() => {
      this.removeJson();
      this.exportJson();
    });
  }

  private loadJson(done: () => void): void {
    const start = time();
    game.mgrDirector.loadRes(`cfg/prefabJsons${this.mapId}`, ASSET.json, (_error, asset) => {
      // Without an asset the list is empty: nothing is removed and every element counts as new.
      this.jsonAssets = (asset?.data ?? []) as NodeRecord[];
      console.log('加载json', `消耗${(time() - start).toFixed(2)}秒`);
      done();
    });
  }

  private removeJson(): void {
    for (const layer of this.node.children) {
      const names = elementsOf(layer).map(({ name }) => name);
      if (names.length > 0) this.nodeInfos[layer.name] = names;
    }
    const there = new Map(Object.entries(this.nodeInfos).map(([layer, names]) => [layer, new Set(names)]));
    for (const record of this.jsonAssets!) {
      // Every old record is indexed, also those skipped below, because exportJson looks them up by
      // layer and name.
      (this.mapJson[record.parentNodeName] ??= {})[record.name] = record;
      const names = there.get(record.parentNodeName);
      // A file is removed only if its layer still has elements and none of them bears the name.
      // Records of a layer that is absent or empty are left alone.
      if (!names || names.has(record.name)) continue;
      this.send('removeFile', this.fileOf(record), '');
      this.removed++;
    }
  }

  private exportJson(): void {
    for (const layer of this.node.children) {
      const list: NodeRecord[] = [];
      this.mapEditorInfo[layer.name] = list;
      for (const element of elementsOf(layer)) {
        const record = recordOf(element, layer.name);
        const old = this.mapJson[layer.name]?.[record.name];
        if (!old || FIELDS.some((field) => old[field] !== record[field])) {
          if (!layerNumber(layer.name)) {
            console.error('parentNodeName not exist ', record);
            return;
          }
          this.send('keepInFile', this.fileOf(record), record);
          this.written++;
        }
        // Unchanged elements are listed too, because the file of the whole map is written anew
        // from these lists.
        list.push(record);
      }
    }
    // A removal alone is enough to write the whole map again, since the old file would still list
    // the element.
    if (this.removed + this.written > 0) {
      this.send('keepInFile', `resources/cfg/mapEditor${this.mapId}.json`, this.mapEditorInfo);
      console.log(`移除${this.removed}个数据`);
      console.log(`改变（包括新增）${this.written}个数据`);
      game.mgrTip.showMsgTip(`已保存：改变${this.written}，移除${this.removed}`);
    } else {
      console.log('没有任何节点改变 节点位置小数级改变感知不到');
      game.mgrTip.showMsgTip('没有任何改变');
    }
    console.log('查看mapEditorInfo', this.mapEditorInfo);
  }

  private fileOf({ parentNodeName, name }: NodeRecord): string {
    // Layer number and name make up the path: element `a` in a layer with number 3 goes to
    // `3_a.json`. Two elements of the same name in one layer would share a file, so names have to
    // differ there.
    return `resources/cfg/prefabJsons${this.mapId}/${layerNumber(parentNodeName)}_${name}.json`;
  }
  private send(route: string, filePath: string, data: unknown): void {
    GameRemoteRouter.instance?.sendMsgToServer({ route, data: { filePath, data } });
  }
}
