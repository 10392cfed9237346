import { afterEach, expect, test } from 'vitest';
import { GLoader } from '../../../engine/toolkit/loader';
import { SingletonUtil } from '../../framework/pools/singleton';
import { FGuiResMgr } from './fguiTextureMgr';

afterEach(() => SingletonUtil.clear());

test('a screen clears the loaders that it pointed at files, and no others', () => {
  const textures = FGuiResMgr.me.getFguiAdp(7);
  const [icon, background, own, gone] = [new GLoader(), new GLoader(), new GLoader(), new GLoader()];
  own.url = 'own.png';
  textures.addGLoader(icon, 'a.png');
  textures.addGLoader(icon, 'b.png');
  textures.addPanelBg(background, 'bg.jpg');
  textures.addGLoader(gone, 'c.png');
  gone.dispose();
  expect([icon.url, background.url]).toEqual(['b.png', 'resource/panelbg/bg.jpg']);
  textures.removeGLoader(own);
  textures.removeGLoaders([background]);
  expect([icon.url, background.url, own.url]).toEqual(['b.png', '', 'own.png']);
  FGuiResMgr.me.removeFguiAdp(7);
  FGuiResMgr.me.removeFguiAdp(7);
  expect([icon.url, own.url]).toEqual(['', 'own.png']);
});
