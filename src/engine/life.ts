import type { Component } from './component';

/** Calls `update` and `lateUpdate` of the components in each frame, in the order in which they became active. */
class Life {
  private toStart: Component[] = [];
  private updating: Component[] = [];
  private late: Component[] = [];
  private holes = false;

  enter(component: Component): void {
    if (!component._started && component.start) this.toStart.push(component);
    else component._started = true;
    if (component.update) this.updating.push(component);
    if (component.lateUpdate) this.late.push(component);
  }

  leave(_component: Component): void {
    this.holes = true;
  }

  step(dt: number): void {
    this.start();
    // Components that are added meanwhile have their first turn in the next frame, and those that have left are skipped.
    for (let i = 0, n = this.updating.length; i < n; i++) {
      const component = this.updating[i]!;
      if (component._running && component._started) component.update!(dt);
    }
    for (let i = 0, n = this.late.length; i < n; i++) {
      const component = this.late[i]!;
      if (component._running && component._started) component.lateUpdate!(dt);
    }
    if (this.holes) this.close();
  }

  private start(): void {
    while (this.toStart.length) {
      const waiting = this.toStart;
      this.toStart = [];
      for (const component of waiting) {
        if (!component._running || component._started) continue;
        component._started = true;
        component.start!();
      }
    }
  }

  private close(): void {
    this.holes = false;
    // A component that left and came back within one frame is listed twice. Only its last entry stays.
    const last = (list: Component[]) => {
      const seen = new Set<Component>();
      return list
        .reverse()
        .filter((component) => component._running && !seen.has(component) && seen.add(component))
        .reverse();
    };
    this.updating = last(this.updating);
    this.late = last(this.late);
  }
}

export const life = new Life();
