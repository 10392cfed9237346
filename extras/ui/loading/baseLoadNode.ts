/** One wish to have a file. */
export interface LoadNode {
  url: string;
  groupName: string;
  resType: string;
  callback: Function;
  caller: unknown;
  /** The lightest comes first. */
  weight: number;
}

/** The load of one file, for all who wish for it. */
export interface LoadTask {
  url: string;
  resType: string;
  weight: number;
  joinDatas: LoadNode[];
}

/** Loads that wait for their turn, the lightest first. Later wishes for the same file join the load that waits. */
export class BaseLoadNode {
  protected readonly _dataList: LoadTask[] = [];

  get _curTaskNum(): number {
    return this._dataList.length;
  }

  createWorkerData(node: LoadNode): LoadTask {
    const { url, resType, weight } = node;
    return { url, resType, weight, joinDatas: [node] };
  }

  addWorkerData(task: LoadTask, sorted = false): void {
    const place = sorted ? this._dataList.findIndex(({ weight }) => weight > task.weight) : -1;
    this._dataList.splice(place < 0 ? this._dataList.length : place, 0, task);
  }

  /** Whether a load of the same file waits already. */
  joinLoadNode(node: LoadNode, resort = false): boolean {
    const task = this.getWorkerData(node.url);
    if (!task) return false;
    task.joinDatas.push(node);
    if (resort && node.weight < task.weight) {
      task.weight = node.weight;
      this.sortList(this._dataList);
    }
    return true;
  }

  /** Withdraws a wish; true when nobody wishes for the file any more. */
  removeWorkerData(node: LoadNode): boolean {
    const task = this.getWorkerData(node.url);
    const index = task ? this.getLoadNodeVOIndex(task.joinDatas, node) : -1;
    if (!task || index < 0) return false;
    task.joinDatas.splice(index, 1);
    if (task.joinDatas.length > 0) return false;
    this.removeWorkerDataByUrl(node.url);
    return true;
  }

  removeWorkerDataByUrl(url: string): void {
    const index = this.getLoadWorkVOIndex(this._dataList, url);
    if (index >= 0) this._dataList.splice(index, 1);
  }

  getWorkerData(url: string): LoadTask | undefined {
    return this._dataList[this.getLoadWorkVOIndex(this._dataList, url)];
  }

  sortList(list: { weight: number }[]): void {
    list.sort((a, b) => a.weight - b.weight);
  }

  checkSameCallback(nodes: LoadNode[], node: LoadNode): boolean {
    return this.getLoadNodeVOIndex(nodes, node) >= 0;
  }

  getLoadWorkVOIndex(tasks: LoadTask[], url: string): number {
    return tasks.findIndex((task) => task.url === url);
  }

  getLoadNodeVOIndex(nodes: LoadNode[], node: LoadNode): number {
    return nodes.findIndex((other) => this.isSameLoadNodeVO(other, node));
  }

  isSameLoadNodeVO(a: LoadNode, b: LoadNode): boolean {
    const keys = ['url', 'groupName', 'resType', 'callback', 'caller'] as const;
    return keys.every((key) => a[key] === b[key]);
  }
}
