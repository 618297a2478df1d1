/** A map with text keys that visits its entries in the order in which they were added. */
export class EMap<V> {
  private readonly entries = new Map<string, V>();

  get count(): number {
    return this.entries.size;
  }

  /** A copy of the entries as a plain record. */
  get map(): Readonly<Record<string, V>> {
    return Object.fromEntries(this.entries);
  }

  /** Sets the key's value, replacing any old one, and returns the new value. */
  add(key: string, value: V): V {
    this.entries.set(key, value);
    return value;
  }

  get(key: string): V | undefined {
    return this.entries.get(key);
  }

  remove(key: string): V | undefined {
    const value = this.entries.get(key);
    this.entries.delete(key);
    return value;
  }

  has(key: string): boolean {
    return this.entries.has(key);
  }

  forEach(visit: (value: V, key: string) => void): void {
    for (const [key, value] of this.entries) visit(value, key);
  }

  find(test: (value: V, key: string) => boolean): V | undefined {
    for (const [key, value] of this.entries) if (test(value, key)) return value;
    return undefined;
  }

  filter(test: (value: V) => boolean): V[] {
    return [...this.entries.values()].filter((value) => test(value));
  }

  clear(): void {
    this.entries.clear();
  }
}
