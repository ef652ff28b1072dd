/*
 * Draws the levels of the chapter that the player has entered, the details of the selected level,
 * and a panel with recorded clears of that level. Chapter, selection, progress and records are
 * held by HeroesTriedService, and the views read them from there whenever they redraw. Taps go
 * back to the service: a tile changes the selection, the fight button asks for the line-up, and a
 * record asks for its replay. A chapter must be entered in the service before the level view
 * opens, because its init reads the chapter at once.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { HeroesTriedIconBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { showClearRecord } from '../../common/clearRecord.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { showStage } from '../stageTile.ts';
import { type LevelRow, levelsOf } from './levels.ts';
import type { PassRecord } from './records.ts';

const tried = () => getInstance('HeroesTriedService');

interface Thing {
  award: string;
  isReceived: boolean;
}
class HeroesTriedIcon extends HeroesTriedIconBaseItem<Thing> {
  override dataChange({ award, isReceived }: Thing): void {
    showAward(this.x_propRT, award);
    this.x_reced.visible = isReceived;
  }
}

class HeroesTriedItemHead extends sceneItem('HeroesTried/HeroesTriedItemHead')<LevelRow> {
  override dataChange(level: LevelRow): void {
    const { chapterId, chapterLevel, icon, name } = level;
    const isPassed = tried().getPass(chapterId, chapterLevel);
    // False for a passed level as well as for a locked one, so a level counts as locked only if
    // both answers are false. With level 5 next, 4 is passed and 6 is locked.
    const isNext = tried().getPassing(chapterId, chapterLevel);
    showStage(this, {
      icon,
      name,
      isPassed,
      isLocked: !isPassed && !isNext,
      isSelected: tried().checkpointId === chapterLevel,
      hasRed: false,
      select: () => this.#select(level),
    });
  }
  #select(level: LevelRow): void {
    tried().select(level);
    // Selecting sends no message, so the open view has to be redrawn from here. Without a view
    // nothing happens.
    getInstance('HeroesTriedItemControl').view?.recvMsg();
  }
}

/** The levels of a chapter, with details of the selected one. */
export class HeroesTriedItem extends sceneView('HeroesTried/HeroesTriedItem') {
  override init(): void {
    // The list is filled before it scrolls, so that the row at the index exists.
    this.recvMsg();
    const { chapterId } = tried();
    this.x_panel.scrollTo(tried().getSuoYin(levelsOf(chapterId), chapterId));
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HEROES_TRIED_MSG);
    this.addMessage(MsgCMD.HEROES_TRIAL_FIGHT);
  }
  override recvMsg(): void {
    const { chapterId, level } = tried();
    const levels = levelsOf(chapterId);
    EuiUtil.setListData(this.x_panel, HeroesTriedItemHead, levels);
    // Without a row for the selected level, the details stay as they were.
    if (level) this.#show(level, levels.length);
  }
  #show({ chapterId, chapterLevel, name, image, award }: LevelRow, count: number): void {
    const isPassed = tried().getPass(chapterId, chapterLevel);
    const isNext = tried().getPassing(chapterId, chapterLevel);
    // The ending of the image's name decides between a skeleton and a still picture; the one that
    // isn't used gets an empty name.
    const isMoving = image.endsWith('sk');
    const chapter = Table.get('heroTrialsChapterConfig', chapterId)?.name ?? '';
    this.x_title.text = fillIn(T.HEROESTRIED_LEVEL, [chapter, chapterLevel, count]);
    this.x_nameLab.text = name;
    showSkeleton(this.x_bossBox, isMoving ? image : '');
    this.x_bossImg.visible = !isMoving;
    this.x_bossImg.skin = isMoving ? '' : image;
    // The awards are joined by "#", so "a#b" gives two icons. All of them are marked as received
    // together, once the level is passed.
    const things = award.split('#').map((it): Thing => ({ award: it, isReceived: isPassed }));
    this.x_panel1.setData(things, HeroesTriedIcon);
    this.x_tishi.visible = !isPassed && !isNext;
    this.x_fight.visible = !isPassed;
    // A locked level keeps a grey button that can still be tapped; `arrange` then refuses to
    // start.
    paintButton(this.x_fight, isNext ? 'yellow' : 'grey');
    this.x_challengeRed.visible = isNext;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_fight) tried().arrange();
    else if (target === this.x_strategy) getInstance('ViewControl').addSmallPanel(makeView('HeroesTrialRecord'));
  }
}
registerView('HeroesTriedItem', HeroesTriedItem);

export class HeroesTriedItemControl extends BaseControl<HeroesTriedItem> {
  constructor() {
    super('HeroesTriedItem', 30);
  }
}
register('HeroesTriedItemControl', HeroesTriedItemControl);

class HeroesTrialRecItem extends sceneItem('HeroTrial/HeroTrialRecItem')<PassRecord> {
  override dataChange(record: PassRecord): void {
    showClearRecord(this.record, record, () => tried().playFightRecord(record.sign));
  }
}

/** How other players have passed the level. */
export class HeroesTrialRecord extends smallPanel('HeroTrial/HeroTrialRecord') {
  override initData(): void {
    this.x_title.text = T.TRIAL_RECORDS;
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HEROES_TRIAL_GET_FIGHT);
    // The message is registered before the request goes out, since the reply is announced through
    // it.
    tried().getPassRecord();
  }
  override recvMsg(): void {
    EuiUtil.setListData(this.x_list, HeroesTrialRecItem, tried().heroTrialsModel);
  }
}
registerView('HeroesTrialRecord', HeroesTrialRecord);
