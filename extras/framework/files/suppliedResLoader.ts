import { DefaultResLoader } from '../../../src/core/framework/assets/defaultResLoader';

/** Answers for data that has come ahead of the files that it stands in, sprite sheets included. */
export class SuppliedResLoader extends DefaultResLoader {
  private readonly supplied = new Map<string, unknown>();

  cacheRes(url: string, value: unknown): void {
    this.supplied.set(url, value);
  }

  protected override async loadJson(url: string, onProgress?: (fraction: number) => void): Promise<unknown> {
    return this.supplied.has(url) ? this.supplied.get(url) : super.loadJson(url, onProgress);
  }
}
