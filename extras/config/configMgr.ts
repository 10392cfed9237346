import { strFromU8, type Unzipped } from 'fflate';
import { ConfigMgr as Base } from '../../src/core/config/gameData';
import type { Cfg, TableName } from '../../src/core/config/tables';
import type { Dictionary } from '../../src/core/framework/collections/dictionary';
import { Loggers } from '../../src/core/framework/log/loggers';
import { ConfigParser } from './configParser';

/** Also hands out tables of an archive, one file each, and those of a parser with its patches. */
export class ConfigMgr extends Base {
  cfgZip: Unzipped | null = null;

  constructor(private readonly parser = new ConfigParser()) {
    super();
  }

  setData(archive: Unzipped): void {
    this.cfgZip = archive;
  }

  getBean1<N extends TableName>(name: N): Dictionary<Cfg<N>> {
    return this.parseConfigFromZip(name);
  }

  /** A table leaves the archive when it is built. */
  parseConfigFromZip<N extends TableName>(name: N): Dictionary<Cfg<N>> {
    const file = `${name}.json`;
    try {
      const { data } = JSON.parse(strFromU8(this.cfgZip![file]));
      delete this.cfgZip![file];
      return build(name, data);
    } catch (error) {
      Loggers.error(`从zip中解析一张表 = ${name} 异常，请查看配置是否提交？`, error);
      return build(name, undefined);
    }
  }

  getBean2<N extends TableName>(name: N): Dictionary<Cfg<N>> {
    return build(name, this.parser.getData(name));
  }
}

function build<N extends TableName>(name: N, data: readonly object[] | undefined): Dictionary<Cfg<N>> {
  const tables = new Base();
  if (data) tables.init({ [name]: { data } });
  return tables.getBean(name);
}
