/*
 * Registers the star temple with the rest of the game as soon as the module is loaded: its pushes,
 * its entry among the trials, its line-up and its kinds of fights. Services are reached through
 * small getters, so loading creates none of them. Fights against floors and bosses run as series
 * that the services own, and replays share a smaller set of options. When a fight is over,
 * `openResult` shows the outcome, and `wayBack` opens the trials first and then the screen that
 * the fight came from.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance, getInstance2, makeView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { addWay } from '../../game/bag/pack/ways.ts';
import { FightCMD } from '../../game/battle/FightCMD.ts';
import { enterFightType, type FightOutcome } from '../../game/battle/fightTypes.ts';
import { seriesFights } from '../../game/common/FightSeries.ts';
import { replayResult } from '../../game/common/replays.ts';
import { offerLineup } from '../../game/lineup/mode.ts';
import { backToTrials, enterTrial, openTrial } from '../../game/secretrealm/hub/trials.ts';
import { takeLogin, takePush } from '../../login/loginPushes.ts';
import type { RunResult } from './boss/WjSdBossService.ts';
import { WjSdFightView } from './boss/WjSdFightView.ts';
import type { FloorResult } from './floors/ShenDianCopyService.ts';
import { ZiWeiShenDianFightView } from './floors/ZiWeiShenDianFightView.ts';
import { templeLineup } from './lineup.ts';
import { starMapChanges } from './starmap/changes.ts';

const temple = () => getInstance2('ZiWeiShenDianService');
const copy = () => getInstance2('ShenDianCopyService');
const boss = () => getInstance2('WjSdBossService');
const views = () => getInstance('ViewControl');

takePush(1000101, 'ZiWeiShenDianService', 'loginPush');
takePush(1100143, 'HuanYuXingPanService', 'addEquipCall');
// Created at the login, so that other features can open their screens, and midnight refills the attempts.
takeLogin(() => {
  copy();
  boss();
});

enterTrial('starTemple', {
  open: () => views().addPanel(temple()),
  hasRed: () => temple().getZwSdRed(),
  status: () => [T.JINRITIAOZHANCISHU, copy().getZwSdCount()],
  events: [MsgCMD.ZWSD_CHALLENGE, MsgCMD.ZWSD_FIRSTRECIVE, ...starMapChanges],
});
addWay(1103, () => openTrial('starTemple'));
offerLineup(templeLineup);

function backToFloors(): void {
  // The trials must be opened before the panel, so that the player finds them again when he closes
  // it.
  backToTrials('starTemple');
  views().addPanel(copy());
}
function backToBoss(): void {
  backToTrials('starTemple');
  views().addPanel(boss());
}
function showResult({ fightType, isQieChu, data }: FightOutcome): true {
  const popUp = makeView('ZiWeiShenDianWin', data as FloorResult | RunResult, fightType, isQieChu);
  views().addSmallPanel(popUp, -1, false, true);
  // Tells the caller that the result has been shown here.
  return true;
}

const common = { npcTable: 'zwsdNpcConfig' } as const;
const team = { lineup: () => temple().deployModel };

enterFightType(FightCMD.ZIWEISEHNDIAN, {
  ...common,
  ...seriesFights(() => copy().series, team),
  // `||` and not `??`, because an empty name must also give way to the general one.
  name: () => copy().getZWSDNpcConfigName() || T.ZIWEISHANDIAN,
  progress: () => copy().attempts.left,
  enemies: (floor) => Table.get('zwsdCheckpointConfig', floor)?.npc,
  overlay: () => new ZiWeiShenDianFightView(),
  // A floor that is not won gives `false` and leaves the result to the caller. For a boss,
  // `showResult` runs after a defeat too, since a run has a result as soon as it ends.
  openResult: (outcome) => copy().series.isWon && showResult(outcome),
  wayBack() {
    // The player may have looked at another temple while the fight ran in the background.
    copy().copyType = copy().getZWSDConfigById()?.type ?? copy().copyType;
    backToFloors();
  },
});
enterFightType(FightCMD.WUJINEHNDIAN, {
  ...common,
  ...seriesFights(() => boss().series, team),
  name: () => T.ZWSD_BOSS_FIGHT,
  enemies: (level) => Table.get('zwsdBossAwardConfig', level)?.npc,
  // Without this, the boss would be introduced again at each level.
  hidesBoss: true,
  overlay: () => new WjSdFightView(),
  openResult: showResult,
  wayBack() {
    // A player may have turned to another boss during the run. The type of the run's own level
    // wins, and the present choice stays if no level is known.
    boss().wjsdIndex = boss().getWJSDConfig()?.type ?? boss().wjsdIndex;
    backToBoss();
  },
});

/**
 * Each replay below spreads this first and adds its own `wayBack` after it. In the other order a
 * way back from `replayResult` could win.
 */
const replay = { ...common, ...replayResult(), hidesBoss: true };
enterFightType(FightCMD.ZIWEISHENDIANHUIFANG, { ...replay, wayBack: backToFloors });
enterFightType(FightCMD.ZIWEISHENDIANHUIFANG1, {
  ...replay,
  // Replays of first clears exist for floors and for bosses under one fight type. The service
  // remembers which list was open last, and that decides where the player lands.
  wayBack: () => (getInstance2('ZwSdRecordService').areOfBoss ? backToBoss() : backToFloors()),
});
enterFightType(FightCMD.WJSDHUIFANG, {
  ...replay,
  // A ranked run has several fights, so each call hands out the next report.
  report: () => boss().replays.next(),
  wayBack() {
    // The boss has to be on screen before his ranking is opened again over it.
    backToBoss();
    boss().backToRanking();
  },
});
