/** Stands for "none" where the server wants an id. */
export const NIL_GUID = '00000000-0000-0000-0000-000000000000';
