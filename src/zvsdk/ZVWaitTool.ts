/** Named reasons for waiting. `ok` returns true when none is left. */
export class ZVWaitTool {
  private readonly conditions = new Set<string>();
  ok(): boolean {
    return this.conditions.size === 0;
  }
  getConditionMap(): string[] {
    return [...this.conditions];
  }
  addCondition(name: string): void {
    this.conditions.add(name);
  }
  removeCondition(name: string): void {
    this.conditions.delete(name);
  }
}
