/** The blackboard of a tree: data that its nodes share. A key that was never set is undefined. */
export class Database {
  private readonly data = new Map<string, unknown>();

  getData<T = unknown>(key: string): T | undefined {
    return (this.data.get(key) ?? undefined) as T | undefined;
  }
  setData(key: string, value: unknown): void {
    this.data.set(key, value);
  }
  clean(): void {
    this.data.clear();
  }
}
