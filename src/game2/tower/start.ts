/*
 * Opens the tower panel from the city's place `tower`.
 */
import { getInstance } from '../../core/registry.ts';
import { leadTo } from '../../game/city/places.ts';

leadTo('tower', () => getInstance('ViewControl').addPanel('TowerSubControl'));
