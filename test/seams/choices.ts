import { getGameObj, getInstance, getInstance2, type Instances, instanceArr } from '../../src/core/registry.ts';
import { Table } from '../../src/core/Table.ts';
import { standFor } from '../../src/ui/activity/standFor.ts';
import { BaseControl } from '../../src/ui/BaseControl.ts';

/** Where services keep what the player has chosen to look at. It is chosen again on the page that is loaded anew. */
const CHOICES = [
  'HeroService.selectId',
  'AtlasService.heroId',
  'AtlasService.browsing.currVal',
  'AtlasSkinService.browsing.currVal',
  'ArtifactAtlasService.artifact',
  'DengXianService.selectId',
  'HeroService.selectClass',
  'ShrineService.type',
  'ShrineService.selectId',
  'ShrineService.beRebornId',
  'TalismanService.sel_id',
  'TalismanService.isView',
  'ZiNvService.selection.sel_id',
  'ZiNvService.selection.isView',
  'WjSdBossService.wjsdIndex',
  'ZhengBaService.selTab',
  'HuangChengZbService.selectBtn',
  'TeamZBsaiChengService.page',
  'HuanYuXingPanService.hyxpIndex',
  'ApplianceService.getOpenAppId',
  'GuildYanWu64Service.zu',
  'DefenseService.stateId',
  'TargetSevenDayService.sel_day',
  'PurchaseGiftService.group',
  'WeeksCardService.currSelType',
  'ActivitySubtractionDiscountsService.getSelectTypeIndex',
  'RankMatchService.selectWeek',
  'TowerSubService.type',
  'FirstChargeService.type',
  'HeroTrialService.getViewType',
  'HeroDefendLineupControl.getSelectId',
  'GuildDogzService.selectDogz',
];
/** The methods by which some of the choices are made. The others are set. */
const CHOOSERS: Readonly<Record<string, string>> = {
  'HuangChengZbService.selectBtn': 'selectCity',
  'TeamZBsaiChengService.page': 'select',
  'HuanYuXingPanService.hyxpIndex': 'chooseMap',
  'ApplianceService.getOpenAppId': 'setOpenAppId',
  'PurchaseGiftService.group': 'selectGroup',
  'WeeksCardService.currSelType': 'choose',
  'ActivitySubtractionDiscountsService.getSelectTypeIndex': 'setSelectIndex',
  'HeroTrialService.getViewType': 'setViewType',
  'HeroDefendLineupControl.getSelectId': 'setSelectId',
};

/** Choices of more than one value. Each function notes one, and returns what chooses the same again. */
const LARGER_CHOICES: readonly (() => () => void)[] = [
  () => {
    // Once a day, an opened bracket turns to the stage of the day. That comes first here, or it would undo the choice.
    getInstance2('ThronePeakService').followCourse();
    const { course, courseGroup } = getInstance2('ThronePeakCourseService').getCourseData();
    return () => {
      getInstance2('ThronePeakService').followCourse();
      getInstance2('ThronePeakCourseService').setCourseData(course, courseGroup);
    };
  },
  () => {
    const { chapterId, level } = getInstance('HeroesTriedService');
    return () => {
      const chapter = Table.get('heroTrialsChapterConfig', chapterId);
      if (chapter) getInstance('HeroesTriedService').enter(chapter);
      if (level) getInstance('HeroesTriedService').select(level);
    };
  },
  () => {
    const { tab } = getInstance2('MaterialGiftService');
    return () => tab && getInstance2('MaterialGiftService').setPage(tab.id);
  },
];

function ownerOf(choice: string): { owner: object; key: string } {
  const [service, ...path] = choice.split('.');
  const key = path.pop() ?? '';
  const owner = path.reduce<object>((it, name) => Reflect.get(it, name), getInstance(service as keyof Instances));
  return { owner, key };
}

function chosen(choice: string): unknown {
  const { owner, key } = ownerOf(choice);
  const value: unknown = Reflect.get(owner, key);
  return value instanceof Function ? value.call(owner) : value;
}
function choose(choice: string, value: unknown): void {
  const { owner, key } = ownerOf(choice);
  const chooser = CHOOSERS[choice];
  if (chosen(choice) === value) return;
  if (chooser) (Reflect.get(owner, chooser) as (value: unknown) => void).call(owner, value);
  else Reflect.set(owner, key, value);
}

/** Which run of its activity each feature shows. */
const runsOnView = (): [name: string, activityId: number][] =>
  [...instanceArr].flatMap(([name, it]) => (it instanceof BaseControl && it.activityId ? [[name, it.activityId]] : []));

/** Notes all choices, and returns a function that makes the same ones again. */
export function keepChoices(): () => void {
  const kept = CHOICES.map((choice) => [choice, chosen(choice)] as const);
  const larger = LARGER_CHOICES.map((note) => note());
  const runs = runsOnView();
  return () => {
    for (const [name, activityId] of runs) standFor(getGameObj(name) as BaseControl, activityId);
    // After the runs, because some choices are made within a run.
    for (const [choice, value] of kept) choose(choice, value);
    for (const chooseAgain of larger) chooseAgain();
  };
}
