// The one door to the renderer, so that it never loads before what it needs.
import './headless';
import 'pixi.js/unsafe-eval';

export {
  AlphaMask,
  Bounds,
  CanvasSource,
  ColorMatrixFilter,
  type Container,
  EventBoundary,
  ExtensionType,
  extensions,
  FederatedPointerEvent,
  type Filter,
  GraphicsContext,
  ImageSource,
  MeshGeometry,
  ObservablePoint,
  Rectangle as PixiRectangle,
  type Renderer,
  State,
  Texture as PixiTexture,
  TextureSource,
  ViewContainer,
  WebGLRenderer,
} from 'pixi.js';
