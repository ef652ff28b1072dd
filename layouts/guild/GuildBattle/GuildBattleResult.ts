import { inset, label, list, popup } from '../../kit/index.ts';
import { rulesButton } from '../../shared/leadScreen.ts';

/** The chests of the last battle. */
export default popup({ title: '战利宝箱', w: 704, h: 800 }, [
  inset(
    list('x_list', {
      cell: 'GuildBattle/GuildBattleResultList',
      columns: 4,
      gap: 8,
      gapY: 8,
      empty: '公会战结束后，参战成员可在此开启宝箱',
    }),
    { pad: 10 },
  ),
  label('x_tips', '每位参战成员可开启一个宝箱，下一场开战时清空', { style: 'minor', align: 'center' }),
  rulesButton('x_explain', { right: 0, top: -50 }),
]);
