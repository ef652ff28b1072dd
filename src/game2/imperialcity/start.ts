import { MsgCMD } from '../../core/events.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { enterContest, openFromHub } from '../../game/arena/hub/contests.ts';
import { addWay } from '../../game/bag/pack/ways.ts';
import { FightCMD } from '../../game/battle/FightCMD.ts';
import { enterFightType, type FightOutcome } from '../../game/battle/fightTypes.ts';
import { seriesFights } from '../../game/common/FightSeries.ts';
import { replayResult } from '../../game/common/replays.ts';
import { CROSS_SERVER } from '../../game/imperialcity/HuangChengShopService.ts';
import { offerLineup } from '../../game/lineup/mode.ts';
import { takePush } from '../../login/loginPushes.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { WangZuoFightView } from '../common/WangZuoFightView.ts';
import { defenceTeams } from './lineups.ts';
import { npcTeamOf, placeById } from './places.ts';
import { setType } from './teams.ts';

const city = () => getInstance2('HuangChengZbService');
const fights = () => city().fights;

takePush(1000100, 'HuangChengZbService');
takePush(1000344, 'HuangChengZbService', 'kingCall');
takePush(1000377, 'HuangChengZbService', 'occupyInfoCall');
takePush(1000378, 'HuangChengZbService', 'placeCall');

// The imperial city is the source of the currency that its shop takes.
addWay(4106, () => city().open());

enterContest('imperialCity', {
  open: () => city().open(),
  status: () => city().getHuangChengZBOpenTime(),
  hasRed: () => city().getHuangChengZbred(),
  events: [MsgCMD.HUANGCHENGZB_SELECT, MsgCMD.HCZBDT_AWARD],
  lock: () => getInstance('OpenService').isCanOpenText(CROSS_SERVER),
});

// One offer is enough for both sets: they have the same key, and a machine's reply says which of them it is for.
offerLineup(defenceTeams);

/** The line in the result that says whether the place was taken. */
function placeLine({ data, isWin }: FightOutcome): string[] {
  // Without `data`, the server couldn't be reached, and nothing is decided.
  return typeof data === 'string' ? [fillIn(isWin ? T.HUANGCHENGZB_WON : T.HUANGCHENGZB_LOST, [data])] : [];
}

enterFightType(FightCMD.HUANGCHENGZHENGBA, {
  name: () => T.HUANGCHENGZB,
  npcTable: 'hczbNpcConfig',
  enemies(id) {
    const place = placeById(id);
    return place ? npcTeamOf(place, fights().series.fight) : undefined;
  },
  ...seriesFights(() => fights().series, {
    lineup: (team) => getInstance2('HuangChengZbDmblService').sets[setType.attack].recordOf(team),
  }),
  overlay: () => new WangZuoFightView(fights().series),
  resultLines: placeLine,
  // Not by `open`, which would lead back into the running fight.
  wayBack: () => openFromHub('HuangChengZbService'),
});

enterFightType(FightCMD.HUANGCHENGZHENGBAHUIFANG, {
  name: () => T.HUANGCHENGZB,
  ...replayResult(() => fights().replay?.winner),
  report: () => fights().replays.next(),
  wayBack: () => fights().openHuangChengZBView(),
});
