import { beforeAll, expect, test } from 'vitest';
import type { PackageFile } from '../../../../engine/flat/description.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { createPanel } from '../../../../engine/flat/package.ts';
import { loader } from '../../../../engine/load/loader.ts';
import { openScreens } from '../../testing/screens.ts';
import { PACKAGE } from '../base/BaseSingleUICon.ts';
import * as pui from './bindings.ts';

beforeAll(async () => {
  await openScreens();
  pui.bindComponents();
});

test('components have their parts, controllers and transitions as fields, by their numbers', () => {
  const main = pui.PUI_Main.createInstance();
  expect([main.m_Txt_level, main.m_Btn_shoot]).toEqual([main.childAt(1), main.childAt(2)]);
  expect(main.m_Ani_autoPlay).toBe(main.transition('Ani_autoPlay'));
  const settings = pui.PUI_Setting.createInstance();
  expect([settings.m_bg, settings.m_bgImg]).toEqual([settings.childAt(0), settings.childAt(1)]);
  const item = pui.PUI_SkinItem.createInstance();
  expect(item.m_state).toBe(item.controller('state'));
});

test('parts that are components have fields of their own', () => {
  expect(pui.PUI_Fail.createInstance().m_Title.m_Txt_state.name).toBe('Txt_state');
  expect(pui.PUI_Setting.createInstance().m_Btn_sound.m_check.name).toBe('check');
});

test('every component that is bound can be made, and has an address of its own', () => {
  const classes = Object.values(pui.GameMainBinder.classes);
  for (const one of classes) (one.createInstance() as Panel).destroy();
  expect(new Set(classes.map(({ URL }) => URL)).size).toBe(39);
});

test('every component of the package can be made', () => {
  const { components } = loader.get<PackageFile>(`res/PUI/${PACKAGE}.bin`)!;
  for (const name of Object.keys(components)) createPanel(PACKAGE, name).destroy();
});
