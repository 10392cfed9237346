import { pageQuery } from '../../src/engine/display/device';
import { reportError } from '../../src/engine/display/guard';
import { Base64 } from '../framework/bytes/base64';

/** So many scripts are asked for at a time. */
const AT_ONCE = 10;
const defined: Record<string, string> = {};

/** The page around the game: its parameters, its address, and what is loaded into it. */
export const PageUtils = {
  /** Stands before what the address says. */
  defineUrlParam(name: string, value: string): void {
    defined[name] = value;
  },

  getUrlParam: (name: string): string | undefined => defined[name] ?? (pageQuery[name] || undefined),

  getUrlParamObj: (): Record<string, string> | null => (Object.keys(pageQuery).length > 0 ? pageQuery : null),

  redirectToUrl(url: string, replace = false): void {
    if (replace) location.replace(url);
    else location.assign(url);
  },

  refresh(url?: string): void {
    if (url) location.replace(url);
    else location.reload();
  },

  /** An address under which a picture can be shown. */
  getImageDataUrlFromBinary(bytes: Uint8Array<ArrayBuffer>, isPng: boolean, allowObjectUrl = true): string {
    const type = `image/${isPng ? 'png' : 'jpeg'}`;
    if (allowObjectUrl) return URL.createObjectURL(new Blob([bytes], { type }));
    return `data:${type};base64,${Base64.base64EncodeBinary(bytes)}`;
  },

  /** Runs a script in the order in which scripts were asked for. Without a line it is asked for again and again. */
  loadExtraJs(url: string, done: () => void, onError?: (reason: string) => void, retry = true): void {
    const script = Object.assign(document.createElement('script'), { async: false, src: url });
    script.onload = () => {
      script.remove();
      done();
    };
    script.onerror = () => {
      script.remove();
      reportError(`load js fail!${url}`, null);
      if (retry) setTimeout(() => PageUtils.loadExtraJs(url, done, onError), 1000);
      else onError?.(`load js fail!${url}`);
    };
    document.head.append(script);
  },

  loadExtraJsList(urls: readonly string[], done: () => void): void {
    let [next, left] = [0, urls.length];
    const load = () => {
      if (next < urls.length) PageUtils.loadExtraJs(urls[next++], finish);
    };
    const finish = () => {
      load();
      if (--left === 0) done();
    };
    if (urls.length === 0) done();
    for (let i = 0; i < AT_ONCE; i++) load();
  },
};
