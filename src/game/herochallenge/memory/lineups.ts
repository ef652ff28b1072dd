import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { DeployInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { npcSide } from '../../lineup/modes/enemies.ts';
import { defenceLineup } from '../../lineup/modes/owned.ts';
import { orMainTalismans } from '../../lineup/record.ts';
import { keepRecord, sendSave } from '../../lineup/sendSave.ts';
import { chapterToFight, dreamChapter } from './dream.ts';

const SAVE_LINEUP = 33531;
/** The number by which the lead character's service knows the talismans of this line-up. */
export const DREAM_LINEUP = 18;

const memory = () => getInstance('HeroMemoryService');
const chapter = () => dreamChapter(chapterToFight(memory().state.passRecord));

export const storeDreamLineup = (deployModel: DeployInfo): void => memory().change(memory().memoryId, { deployModel });

export const dreamRecord = (): DeployInfo => orMainTalismans(memory().state.deployModel);

/** The line-up of the dream chapters, saved without a fight. */
export const dreamLineup = defenceLineup(HeroDmblCMD.HEROFJMJLJ, {
  guardKey: HeroDmblCMD.HEROFJMJLJ,
  talismanKind: DREAM_LINEUP,
  title: () => fillIn(T.MEMORY_CHAPTER, [chapter()?.id ?? 1]),
  enemy: () => npcSide(chapter()?.npcTeam ?? '', (id) => Table.get('pastDreamNpcConfig', id)),
  record: dreamRecord,
  store: storeDreamLineup,
  send: (team, store) => sendSave(SAVE_LINEUP, { ...team, activityNum: memory().memoryId }, keepRecord(store)),
});

/** The line-up of the dream chapters on the way into a fight. */
export const dreamAttack = {
  ...dreamLineup,
  afterSave: () => getInstance('HeroMemoryFightService').getDreamFightMsg(),
};
