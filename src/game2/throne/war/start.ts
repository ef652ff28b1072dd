/*
 * Connects the throne war and its bets to the rest of the game: pushes, loading, tabs, the
 * contest's entry, the lineup and the fight type. All of this is registered when the module is
 * imported. The services are looked up inside functions, so the import itself needs none of them.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { enterContest, openFromHub } from '../../../game/arena/hub/contests.ts';
import { addWay } from '../../../game/bag/pack/ways.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { enterFightType, type FightOutcome } from '../../../game/battle/fightTypes.ts';
import { seriesFights } from '../../../game/common/FightSeries.ts';
import { loadOnceOpen } from '../../../game/common/loadOnceOpen.ts';
import { offerLineup } from '../../../game/lineup/mode.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { offerTabs } from '../../../ui/offers.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { WangZuoFightView } from '../../common/WangZuoFightView.ts';
import type { SeriesPoints } from './WarFights.ts';
import { warTeams } from './WZDmblService.ts';

const WANGZUO_CHAT = 1000420;
const WANGZUO_JINGCAI = 1000421;

const war = () => getInstance2('WangZuoWarService');
const bets = () => getInstance2('WZWJingCaiService');

// A push names its service and method by strings, so renaming such a method has to be carried
// through here.
takePush(1000354, 'WangZuoWarService', 'enterBackDmbl');
takePush(WANGZUO_CHAT, 'WZWJingCaiService', 'heard');
takePush(WANGZUO_JINGCAI, 'WZWJingCaiService', 'heardBet');
const load = (): void => {
  war().load();
  bets().load();
};
// The bets have no condition of their own here: they load together with the war, once that can
// open.
loadOnceOpen(() => war().isCanOpen(), load);

offerTabs(
  'throneWar',
  { control: 'WangZuoWarService', btn: 'WangZuoWar/war_tab1' },
  { control: 'WZWJingCaiService', btn: 'WangZuoWar/war_tab2' },
);

enterContest('throneWar', {
  open: () => war().open(),
  hasRed: () => war().getWZallRed(),
  status: () => war().getTimeNum(),
  told: () => war().told,
  events: [MsgCMD.WANGZUO_MSG, MsgCMD.WZJINGCAI_AWARD_MSG, MsgCMD.ARENA_SHOP_RED],
});

addWay(4104, () => war().open());

offerLineup(warTeams);

/** The line with the player's points and their change, such as "+25" or "-10". */
function pointsLine({ data }: FightOutcome): string[] {
  // The points aren't known if the server couldn't be reached.
  if (!data) return [];
  // The cast relies on `WarFights`, which ends its series with a `SeriesPoints` or with undefined.
  const { points, change } = data as SeriesPoints;
  // A loss brings its own minus sign, and anything else gets a plus: -10 stays "-10", 25 becomes
  // "+25", and no change reads "+0".
  return [fillIn(T.WANGZUO_RESULT, [points, change < 0 ? change : `+${change}`])];
}

enterFightType(FightCMD.WANGZUOZHENGBA, {
  name: () => T.WANGZUOZHANZHENG,
  ...seriesFights(() => war().fights.series, {
    // The series numbers its fights from 1, and the same number picks the player's team.
    lineup: (team) => getInstance2('WZDmblService').set.recordOf(team),
  }),
  overlay: () => new WangZuoFightView(war().fights.series),
  resultLines: pointsLine,
  // Not by `open`, which would lead back into the running fight.
  wayBack: () => openFromHub('WangZuoWarService'),
});
