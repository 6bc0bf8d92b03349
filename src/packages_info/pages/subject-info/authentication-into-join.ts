export { default } from '../../companies/JoinCompany.vue'
