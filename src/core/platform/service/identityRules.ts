/** 15 digits, or 17 and a last one that can be X. */
export const identificationReg = /^(\d{15}|\d{17}[\dXx])$/;
/** 2 to 4 Chinese characters, or two names of 2 to 8 with a dot between them. */
export const nameReg = /^([\u4e00-\u9fa5]{2,4}|[\u4e00-\u9fa5]{2,8}·[\u4e00-\u9fa5]{2,8})$/;
