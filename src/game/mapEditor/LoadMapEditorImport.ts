/*
 * Brings the layers below its node back to a stored list of records. Setting `bImport` starts one
 * run in the next `update`: the records are loaded once and kept, elements without a record are
 * removed, and then recorded elements are moved back or built anew. `build` lets the owner dress
 * new elements, and `done` tells it that a run has ended. `nodeInfos` is filled along with the
 * records and decides later what may be removed.
 */
import { ASSET } from '@/engine/assets';
import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import type { NodeRecord } from '@/world/mapLayers';
import { game } from '@/zvframework/game';
import { time } from '@/zvframework/tools/texts';
import { elementsOf, layerNumber, MapElement } from './layers';

/** Greatest distance at which an element counts as unmoved. */
const NEAR = 0.5;

/** Component of the map's root: with `bImport` set, it rebuilds the layers from the files. */
export class LoadMapEditorImport extends Component {
  mapId = 1;
  bImport = false;
  jsonAssets: readonly NodeRecord[] | null = null;
  /** Names of the records in each layer. */
  readonly nodeInfos: Record<string, string[]> = {};
  /** Adds the picture of an element. */
  build: (element: MapElement) => void = () => {};
  done: (() => void) | null = null;

  override update(): void {
    if (!this.bImport) return;
    // Cleared before loading, so that one request gives one run even if the file takes several
    // frames.
    this.bImport = false;
    const start = time();
    this.loadJson(() => {
      // The file may arrive after the component has gone.
      if (!this.isValid) return;
      this.removeNodes();
      this.importAll();
      console.log('加载完成', `总耗时${(time() - start).toFixed(2)}秒`);
      this.done?.();
    });
  }

  private loadJson(done: () => void): void {
    // A later run reuses the records. Reading them again would also append each name to
    // `nodeInfos` a second time.
    if (this.jsonAssets) {
      done();
      return;
    }
    const start = time();
    game.mgrDirector.loadRes(`cfg/prefabJsons${this.mapId}`, ASSET.json, (_error, asset) => {
      // Without a file the list is empty, so nothing is removed or added.
      this.jsonAssets = (asset?.data ?? []) as NodeRecord[];
      console.log('加载json', `消耗${(time() - start).toFixed(2)}秒`);
      for (const { parentNodeName, name } of this.jsonAssets) (this.nodeInfos[parentNodeName] ??= []).push(name);
      this.checkNodesNum();
      done();
    });
  }
  private checkNodesNum(): void {
    for (const [name, names] of Object.entries(this.nodeInfos)) {
      const layer = this.node.getChildByName(name);
      if (!layer) console.log('校验出不存在一级节点', name);
      else if (layer.children.length !== names.length)
        console.log('校验出一级节点', name, '的子节点树不一致', '存在的数量:', layer.children.length, '读入的数量:', names.length);
    }
  }

  /** Removes elements without a record. Layers without any record stay as they are. */
  private removeNodes(): void {
    const gone: Record<string, string[]> = {};
    for (const layer of this.node.children) {
      const names = this.nodeInfos[layer.name];
      if (!names) continue;
      const known = new Set(names);
      for (const element of elementsOf(layer).reverse()) {
        if (known.has(element.name)) continue;
        (gone[layer.name] ??= []).push(element.name);
        element.destroy();
      }
    }
    console.log('删除节点数量:', Object.values(gone).flat().length, '删除节点信息:', gone);
  }

  private importAll(): void {
    let changed = 0;
    const added: Record<string, string[]> = {};
    const there = new Map(this.node.children.map((layer) => [layer.name, new Map(elementsOf(layer).map((element) => [element.name, element]))]));
    for (const record of this.jsonAssets!) {
      const { parentNodeName, name, prefabName, x, y } = record;
      const layer = this.node.getChildByName(parentNodeName) ?? this.node.addChild(new Node(parentNodeName));
      layer.zIndex = layerNumber(parentNodeName);
      const element = there.get(parentNodeName)?.get(name);
      if (element) {
        // Both axes must be within the limit: a shift of 0.2 is left alone, while 0.6 on one axis
        // puts the element back.
        if (Math.abs(element.x - x) <= NEAR && Math.abs(element.y - y) <= NEAR) continue;
        element.setPosition(x, y);
        console.log('矫正节点信息', parentNodeName, name);
      } else {
        const fresh = new MapElement(name, prefabName);
        fresh.setPosition(x, y);
        // Runs before the element joins its layer, so `build` cannot rely on a parent.
        this.build(fresh);
        layer.addChild(fresh);
        (added[parentNodeName] ??= []).push(name);
      }
      changed++;
    }
    console.log('修改节点数量:', changed, '修改节点信息:', added, '导入结束');
  }
}
