import { Component } from '@/engine/component';

/** A component whose engine callbacks are set from outside, before its node enters the scene. */
export class LifeCycleMonitor extends Component {
  setOnLoadCallback(call: () => void): void {
    this.onLoad = call;
  }
  setStartCallback(call: () => void): void {
    this.start = call;
  }
  setUpdateCallback(call: (dt: number) => void): void {
    this.update = call;
  }
  setLateUpdateCallback(call: (dt: number) => void): void {
    this.lateUpdate = call;
  }
  setOnDestroyCallback(call: () => void): void {
    this.onDestroy = call;
  }
  setOnEnableCallback(call: () => void): void {
    this.onEnable = call;
  }
  setOnDisableCallback(call: () => void): void {
    this.onDisable = call;
  }
}
