// The one door to the renderer, so that it never loads before what it needs.
import './headless';
import 'pixi.js/unsafe-eval';
// The ways to draw shapes, stretched pictures and filters register themselves.
import 'pixi.js/filters';
import 'pixi.js/graphics';
import 'pixi.js/mesh';

export {
  AlphaMask,
  CanvasSource,
  ColorMatrixFilter,
  type Container,
  EventBoundary,
  ExtensionType,
  extensions,
  FederatedPointerEvent,
  type Filter,
  GraphicsContext,
  glUploadImageResource,
  ImageSource,
  MeshGeometry,
  ObservablePoint,
  Rectangle as PixiRectangle,
  StencilMask,
  Texture as PixiTexture,
  TextureSource,
  Ticker,
  ViewContainer,
  WebGLRenderer,
} from 'pixi.js';
