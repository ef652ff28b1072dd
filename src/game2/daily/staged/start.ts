/*
 * Hooks the staged trial into the game's shared parts when the module is loaded: server pushes,
 * the trial hub, the line-up editor, talisman saves, fights and shops. Most entries are functions,
 * so the service is looked up when one is called and not at loading.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { enterFightType } from '../../../game/battle/fightTypes.ts';
import { offerTalismanSave } from '../../../game/lead/actor/saves.ts';
import { offerLineup } from '../../../game/lineup/mode.ts';
import { backToTrials, enterTrial } from '../../../game/secretrealm/hub/trials.ts';
import { offerShop } from '../../../game/shop/hub/shops.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { stagedTrial } from './DunJiaService.ts';
import { TRIAL_SHOP } from './DunJiaShopService.ts';
import { stagedLineup, TRIAL_TALISMANS } from './lineup.ts';
import { progressLine } from './words.ts';

// The handler is given by name, as a string, so renaming the service or its method has to be done
// here too.
takePush(1000247, 'DunJiaService', 'getMsgCall1');

enterTrial('stagedTrial', {
  open: () => stagedTrial().enter(),
  hasRed: () => stagedTrial().allRed(),
  status: progressLine,
  events: [MsgCMD.QINMENDUNJIA_RED],
});

offerLineup(stagedLineup);
// The answer holds the whole line-up record, and goes the same way as a saved team.
offerTalismanSave(TRIAL_TALISMANS, { command: 21102, saved: (record) => stagedTrial().team.setDefenseMsg(record) });

enterFightType(FightCMD.QIMENDUNJIA, {
  name: () => T.QIMENDUNJIA,
  progress: () => stagedTrial().id,
  // The fight's result goes to the trial's service, which reports it to the server.
  report: (result) => stagedTrial().fight1(result),
  wayBack: () => backToTrials('stagedTrial'),
});

offerShop({
  ...TRIAL_SHOP,
  name: T.QIMENSHANGDIAN,
  currency: '19:1:1',
  openId: 29,
  keeper: () => getInstance2('DunJiaShopService'),
  assistant: 4,
});
