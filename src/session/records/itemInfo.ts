export * from '../../config/itemInfo';
