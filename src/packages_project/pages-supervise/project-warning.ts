import { h } from 'vue'
import ProjectWarnings from '../supervision/ProjectWarnings.vue'

export default () => h(ProjectWarnings, { path: '/packages_project/pages-supervise/project-warning' })
