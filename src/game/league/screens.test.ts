import { opensItsScreens } from '../../../test/openScreens';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { later } from './screens';

const PLACE = 1;

opensItsScreens(
  later.screens!,
  {
    [ModuleId.GuildMatchFlowerInfoModule]: () => PLACE,
    [ModuleId.GuildMatchTaskInfoModule]() {
      Mgr.data.Guild.league.parseMatchTaskUpdate({
        pos: PLACE,
        taskId: 1,
        itemId: 0,
        type: 0,
        needProcess: 10,
        cdTime: 0,
        process: 0,
        timeRange: 60,
        userId: 0,
        endTime: 0,
        handleTime: 0,
        isUpgrade: 0,
      });
      return PLACE;
    },
  },
  { scenario: 'league' },
);
