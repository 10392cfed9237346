export * from '../../framework/text/json';
